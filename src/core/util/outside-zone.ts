interface ZoneGlobal {
  Zone?: { root: { run<T>(task: () => T): T }; __symbol__(name: string): string };
}

/** Starts timers and listeners whose every tick would otherwise have all pages checked for changes. */
export function outsideZone<T>(task: () => T): T {
  const { Zone } = globalThis as ZoneGlobal;
  return Zone ? Zone.root.run(task) : task();
}

/**
 * The browser's own function in place of the one that zone.js watches. Only for what runs in every frame of a drawing:
 * there the watching costs a quarter of the frame's time.
 */
export function unwatched<T extends object, K extends keyof T & string>(target: T, name: K): T[K] {
  const { Zone } = globalThis as ZoneGlobal;
  const own = Zone && (target as Record<string, unknown>)[Zone.__symbol__(name)];
  return (own as T[K] | undefined) ?? target[name];
}
