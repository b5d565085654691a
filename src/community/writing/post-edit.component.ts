import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { BLKComponent } from '../../framework/blk-component';
import type { Draft } from '../../framework/draft';
import { PhotoStripComponent } from '../../framework/widgets/photos/photo-strip.component';

/** Where posts, comments and replies are written. Its host sends what is there. */
@Component({
  selector: 'post-edit',
  imports: [FormsModule, PhotoStripComponent],
  template: `
    <div class="card write">
      @if (maxLengthOfTitle()) {
        <input
          placeholder="标题..."
          aria-label="标题"
          enterkeyhint="next"
          [maxlength]="maxLengthOfTitle()"
          [readOnly]="draft().sending.running"
          [(ngModel)]="draft().title"
        />
      }
      <textarea
        rows="5"
        placeholder="写下你的想法..."
        aria-label="正文"
        [maxlength]="maxLengthOfContent()"
        [readOnly]="draft().sending.running"
        [(ngModel)]="draft().content"
      ></textarea>
      @if (maxLengthOfImages()) {
        <photo-strip [photos]="draft().photos" [max]="maxLengthOfImages()" />
      }
    </div>
  `,
})
export class PostEditComponent extends BLKComponent {
  override pageName = 'PostEditComponent';
  readonly draft = input.required<Draft>();
  /** 0: it has no title. */
  readonly maxLengthOfTitle = input(30);
  readonly maxLengthOfContent = input(500);
  /** 0: it has no pictures. */
  readonly maxLengthOfImages = input(3);

  /** The names that the server gave the pictures. Fails while one is missing; those that it has aren't sent again. */
  uploadedImages(): Promise<string[]> {
    return this.draft().photos.codes();
  }
}
