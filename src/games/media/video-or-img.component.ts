import { Component, ElementRef, input, linkedSignal, viewChild } from '@angular/core';
import { FileType } from '../../core/enums/game';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';

interface Source {
  src: string;
  /** Of a video. */
  type?: string;
}
function sourcesIn(text: string): Source[] {
  try {
    const sources = Object.values(JSON.parse(text) as Record<string, Source | null>);
    return sources.flatMap(it => (it?.src ? { ...it, src: pictureData.getPicture(it.src) } : []));
  } catch (error) {
    console.error('media sources:', text, error);
    return [];
  }
}

/** What advertises a game: a picture, or a video in several formats. */
@Component({
  selector: 'video-or-img',
  template: `
    @if (type() === FileType.Video) {
      <!-- a player ignores it when its sources change: a new list gets a new one -->
      @for (sources of [srcArr()]; track sources) {
        <video #video class="cover" controls playsinline preload="none" [poster]="poster">
          @for (source of sources; track $index) {
            <source [src]="source.src" [attr.type]="source.type" />
          }
        </video>
      }
    } @else if (type() === FileType.Image && srcArr()[0]) {
      <img class="cover" [src]="srcArr()[0].src" alt="" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .cover {
      border-radius: inherit;
    }
  `,
})
export class VideoOrImgComponent extends BLKComponent {
  override pageName = 'VideoOrImgComponent';
  readonly type = input<FileType>(FileType.Image);
  /** JSON text of a list of sources. */
  readonly srcObj = input<string>();
  /** The video's poster. */
  readonly paster = input<string>();
  /** An empty text leaves what was there. */
  readonly srcArr = linkedSignal<string | undefined, Source[]>({
    source: this.srcObj,
    computation: (text, before) => (text ? sourcesIn(text) : (before?.value ?? [])),
  });
  protected readonly FileType = FileType;
  private readonly video = viewChild<ElementRef<HTMLVideoElement>>('video');

  get poster() {
    return pictureData.getPicture(this.paster() || genericPicture);
  }
  protected override onInit() {
    // it would play on under the next page
    const leaves = ({ target }: Event) =>
      (target as Element).contains(this.host) && this.video()?.nativeElement.pause();
    this.addEventListener('ionViewWillLeave', leaves, { capture: true });
  }
}
/** For games without a picture of their own. */
export const genericPicture = 'universal_pictures.png';
