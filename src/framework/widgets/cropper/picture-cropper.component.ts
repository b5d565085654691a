import {
  AfterViewInit,
  Component,
  ElementRef,
  NgZone,
  computed,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { Cut, Point, Size, dragged, firstCut } from './cut';

/**
 * Cuts a square out of a picture: fingers move and stretch the picture behind the frame, a mouse and its wheel, too.
 * The host shows it where it likes, and takes the result when the player confirms:
 *
 *     <picture-cropper [picture]="photo" />
 *     private readonly cropper = viewChild(PictureCropperComponent);
 *     const face = this.cropper()?.cropped(); // nothing while the picture is loading
 */
@Component({
  selector: 'picture-cropper',
  templateUrl: './picture-cropper.component.html',
  styleUrl: './picture-cropper.component.css',
})
export class PictureCropperComponent implements AfterViewInit {
  /** Address or data URL; empty while there is none. */
  readonly picture = input('');
  /** Width and height of the result, in pixels. */
  readonly side = input(120);
  readonly type = input<'image/jpeg' | 'image/png'>('image/jpeg');
  readonly failed = signal(false);
  private readonly size = signal<Size | undefined>(undefined);
  private cut: Cut = { x: 0, y: 0, side: 1 };
  readonly ready = computed(() => !!this.size());
  private readonly image = viewChild.required<ElementRef<HTMLImageElement>>('image');
  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly fingers = new Map<number, Point>();

  constructor() {
    effect(() => {
      this.picture();
      this.size.set(undefined); // until the new one is there
    });
  }
  ngAfterViewInit() {
    const box = this.frame().nativeElement.parentElement!;
    const on = <E extends keyof HTMLElementEventMap>(type: E, hear: (event: HTMLElementEventMap[E]) => void) =>
      box.addEventListener(type, hear, { passive: false });
    // outside the zone: every movement would have all pages checked for changes
    this.zone.runOutsideAngular(() => {
      on('pointerdown', event => {
        box.setPointerCapture(event.pointerId);
        this.fingers.set(event.pointerId, this.placeOf(event));
      });
      on('pointermove', event => this.move(event));
      for (const end of ['pointerup', 'pointercancel'] as const) on(end, event => this.fingers.delete(event.pointerId));
      on('wheel', event => {
        event.preventDefault();
        this.drag(this.placeOf(event), this.placeOf(event), Math.exp(-event.deltaY / 500));
      });
    });
  }

  loaded() {
    const { naturalWidth: width, naturalHeight: height } = this.image().nativeElement;
    this.size.set({ width, height });
    this.show(firstCut({ width, height }));
    this.failed.set(false);
  }
  lost() {
    this.size.set(undefined);
    this.failed.set(!!this.picture());
  }
  /** The part in the frame as a data URL. */
  cropped(): string | undefined {
    if (!this.ready()) return undefined;
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = this.side();
    const context = canvas.getContext('2d')!;
    context.imageSmoothingQuality = 'high';
    const { x, y, side } = this.cut;
    context.drawImage(this.image().nativeElement, x, y, side, side, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL(this.type(), 0.92);
  }

  private move(event: PointerEvent) {
    if (!this.fingers.has(event.pointerId)) return;
    const before = spanOf([...this.fingers.values()]);
    this.fingers.set(event.pointerId, this.placeOf(event));
    const now = spanOf([...this.fingers.values()]);
    this.drag(before.middle, now.middle, before.length && now.length ? now.length / before.length : 1);
  }
  private drag(from: Point, to: Point, spread: number) {
    const size = this.size();
    if (size) this.show(dragged(this.cut, from, to, spread, size));
  }
  private show(cut: Cut) {
    this.cut = cut;
    const sides = { width: this.size()!.width, x: cut.x, y: cut.y };
    for (const [name, pixels] of Object.entries(sides))
      this.host.style.setProperty(`--${name}`, String(pixels / cut.side));
  }
  private placeOf({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width } = this.frame().nativeElement.getBoundingClientRect();
    return { x: (clientX - left) / width, y: (clientY - top) / width };
  }
}

/** The middle between the first two fingers, and how far apart they are. */
function spanOf([a, b = a]: Point[]) {
  return { middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }, length: Math.hypot(a.x - b.x, a.y - b.y) };
}
