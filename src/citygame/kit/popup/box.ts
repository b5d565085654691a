import { Directive, Input, output } from '@angular/core';

/** Longer than any animation of a box; ends one that never ran or whose end was never reported. */
const LATEST_END_MS = 600;

/** What both popups share: a box that comes and goes with an animation over the darkened page. */
@Directive()
export abstract class PopupBox {
  /** A field, because opening a box may give it another title. */
  @Input() title = '';
  /** A tap beside the box. The box stays open: the host decides. */
  readonly closeModal = output<void>();
  /** Hosts may set it to false to take the box away at once. */
  show = false;
  /** How dark the page behind is. */
  opacity = 0;
  /** The animation that runs now. */
  playing = 'none';
  private leaving = false;
  private whenEnded?: () => void;
  private latestEnd?: number;

  /** Not while the box comes: a double tap on what opened it would take it away again. */
  closeModalHandel() {
    if (this.playing === 'none') this.closeModal.emit();
  }
  cancelBubble(tap: Event) {
    tap.stopPropagation();
  }
  animationEnd(event: AnimationEvent) {
    // the box's content may have animations of its own, and one that was replaced may still report its end
    if (event.target === event.currentTarget && event.animationName === this.playing) this.ended();
  }

  protected enter(animation: string, whenEnded?: () => void) {
    if (!this.show) this.opacity = 0;
    this.show = true;
    this.play(animation, false, whenEnded);
  }
  protected leave(animation: string) {
    this.opacity = 0;
    if (this.show) this.play(animation, true, () => (this.show = false));
  }
  /** Taps that come while the box leaves are not meant for it: a double tap must not confirm twice. */
  protected get isLeaving() {
    return this.show && this.leaving;
  }

  private play(animation: string, leaving: boolean, whenEnded?: () => void) {
    this.playing = animation;
    this.leaving = leaving;
    this.whenEnded = whenEnded;
    clearTimeout(this.latestEnd);
    this.latestEnd = window.setTimeout(() => this.ended(), LATEST_END_MS);
  }
  private ended() {
    clearTimeout(this.latestEnd);
    this.playing = 'none';
    this.leaving = false;
    this.whenEnded?.();
    this.whenEnded = undefined;
  }
}
