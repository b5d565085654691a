/** Those of the first pages, and those that only pages show which are opened later. */
const files = ['assets/icons.svg', 'assets/icons-later.svg'];

/**
 * Puts the icons into the page, where `x-icon` finds them. Drawn straight from their file, icons that are first shown
 * while the network is away would stay blank for good.
 */
export async function placeIcons([file, ...more] = files): Promise<void> {
  try {
    const answer = await fetch(file);
    if (!answer.ok) throw new Error(`${file}: ${answer.status}`);
    const sprite = new DOMParser().parseFromString(await answer.text(), 'image/svg+xml').documentElement;
    sprite.setAttribute('style', 'position: absolute; width: 0; height: 0');
    sprite.setAttribute('aria-hidden', 'true');
    document.body.append(sprite);
    if (more.length) await placeIcons(more);
  } catch (error) {
    console.warn('the icons come later:', error);
    setTimeout(() => void placeIcons([file, ...more]), 3000);
  }
}
