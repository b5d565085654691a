interface ZoneGlobal {
  Zone?: { root: { run<T>(task: () => T): T } };
}

/** Starts timers and listeners whose every tick would otherwise have all pages checked for changes. */
export function outsideZone<T>(task: () => T): T {
  const { Zone } = globalThis as ZoneGlobal;
  return Zone ? Zone.root.run(task) : task();
}
