import { Component, ElementRef, NgZone, inject, viewChild } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { countryData } from './country-data';
import { GroupPlace, letterAt } from './letters';

/** The regions of phone numbers, with a letter bar. It only shows them: sign-in and registration take "+86" alone. */
@Component({
  selector: 'page-country-select',
  imports: [BlkHeaderComponent],
  templateUrl: './country-select.page.html',
  styleUrl: './country-select.page.css',
})
export class CountrySelectPage extends BLKComponent {
  override pageName = 'CountrySelectPage';
  readonly countryData = countryData;
  /** Position of the marked letter. */
  marked = 0;
  private groups: GroupPlace[] = [];
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');
  private readonly zone = inject(NgZone);

  didEnter() {
    const content = this.content().nativeElement;
    this.groups = Array.from(content.querySelectorAll<HTMLElement>('section[id]')).map(
      ({ offsetTop: top, offsetHeight: height }) => ({ top, height }),
    );
    this.zone.runOutsideAngular(() => {
      content.onscroll = () => {
        const marked = letterAt(content.scrollTop, this.groups, this.marked);
        if (marked !== this.marked) this.zone.run(() => (this.marked = marked));
      };
    });
  }
  countryLink(event: Event, index: number) {
    event.stopPropagation();
    this.marked = index;
    this.content().nativeElement.scrollTop = this.groups[index]?.top ?? 0;
  }
}
