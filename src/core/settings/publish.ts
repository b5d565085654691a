/** Makes settings reachable by name from the console and from scripts that the app doesn't bundle. */
export const publish = (settings: Record<string, object>) => Object.assign(globalThis, settings);
