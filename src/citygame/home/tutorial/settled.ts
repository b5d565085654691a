export type Find = () => Element | null | undefined;
const LOOK_MS = 100;

/** An element once it stands on the screen and no longer moves. Nothing when it doesn't come in time. */
export async function settled(find: Find, longestMS: number): Promise<Element | undefined> {
  let before = '';
  for (let waited = 0; waited <= longestMS; waited += LOOK_MS) {
    const element = find();
    const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
    const place = width && height ? [x, y, width, height].join() : '';
    if (element && place && place === before) return element;
    before = place;
    await new Promise(resolve => setTimeout(resolve, LOOK_MS));
  }
  return undefined;
}
