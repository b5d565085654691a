import type { ClientGuidePageType } from '../../data';
import { type CgGuideWrap, GuideSection } from '../../kit';

/** A section told from top to bottom: each `await` goes on with the player, and never once the section has ended. */
export class Story extends GuideSection {
  private goOn?: () => void;

  constructor(
    overlay: CgGuideWrap,
    section: ClientGuidePageType,
    /** Where its buttons are, by their `data-control`. */
    private readonly page: Element,
  ) {
    super(overlay, section);
  }
  /** Until he has read it. */
  read(text: string): Promise<void> {
    this.say(text);
    return this.answer();
  }
  /** Until he taps the button that the finger shows. */
  tap(control: string): Promise<void> {
    this.pointAt(() => {
      const button = this.find(control);
      button?.scrollIntoView({ block: 'nearest' });
      return button;
    });
    return this.answer();
  }
  find(control: string) {
    return this.page.querySelector<HTMLElement>(`[data-control="${control}"]`);
  }
  private answer() {
    return new Promise<void>(resolve => (this.goOn = resolve));
  }
  /** The overlay has heard him. */
  answered() {
    const { goOn } = this;
    this.goOn = undefined;
    if (this.running) goOn?.();
  }
}
