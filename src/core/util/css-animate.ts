export interface CssAnimateOptions {
  box: Element;
  /** A class of the animation style sheet. */
  animate: string;
  infinite?: boolean;
  callback?: () => void;
}

/** Drives an animation that style classes define. */
export class CssAnimate {
  readonly box: Element;
  readonly classList: DOMTokenList;
  curAnimate: string;
  infinite: boolean;
  animationend = false;
  callback: () => void;

  constructor({ box, animate, infinite = false, callback = () => undefined }: CssAnimateOptions) {
    this.box = box;
    this.classList = box.classList;
    this.curAnimate = animate;
    this.infinite = infinite;
    this.callback = callback;
    box.addEventListener('animationend', () => {
      this.animationend = true;
      this.clear();
      this.callback();
    });
  }
  start() {
    this.classList.add(this.curAnimate, ...(this.infinite ? ['infinite'] : []), 'animated');
  }
  change(name: string) {
    this.clear();
    this.classList.add(name);
    this.curAnimate = name;
  }
  changeInfinite(flag = false) {
    this.classList.toggle('infinite', flag);
    this.infinite = flag;
  }
  clear() {
    this.classList.remove(this.curAnimate);
  }
}
export const cssAnimate = (options: CssAnimateOptions) => new CssAnimate(options);
