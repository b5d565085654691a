/**
 * Puts the icons into the page, where `x-icon` finds them. Drawn straight from their file, icons that are first shown
 * while the network is away would stay blank for good.
 */
export async function placeIcons(): Promise<void> {
  try {
    const answer = await fetch('assets/icons.svg');
    if (!answer.ok) throw new Error(`assets/icons.svg: ${answer.status}`);
    const sprite = new DOMParser().parseFromString(await answer.text(), 'image/svg+xml').documentElement;
    sprite.setAttribute('style', 'position: absolute; width: 0; height: 0');
    sprite.setAttribute('aria-hidden', 'true');
    document.body.append(sprite);
  } catch (error) {
    console.warn('the icons come later:', error);
    setTimeout(placeIcons, 3000);
  }
}
