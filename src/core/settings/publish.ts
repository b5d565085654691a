/** Makes objects reachable by name from the console and from scripts that the app doesn't bundle. */
export const publish = (objects: Record<string, object>) => Object.assign(globalThis, objects);
