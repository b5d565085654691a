/*
 * Writes the server's time straight into its own element ten times a second, past Angular's
 * templates and change detection.
 */
import { Component, ElementRef, NgZone, OnDestroy, OnInit, inject } from '@angular/core';
import { DeviceData } from '../../core/data/device-data';
import { formatDateMS } from '../../core/util/format-date';
import { PageRef } from '../../framework/pages';

/** The clock that decides: the phone's own may be wrong. */
@Component({ selector: 'server-time', host: { class: 'num' }, template: '' })
export class ServerTimeComponent implements OnInit, OnDestroy {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly page = inject(PageRef, { optional: true });
  private timer?: ReturnType<typeof setInterval>;

  ngOnInit() {
    this.show();
    // Inside the zone each tick would set off change detection for the whole app.
    this.zone.runOutsideAngular(() => (this.timer = setInterval(() => this.show(), 100)));
  }
  ngOnDestroy() {
    clearInterval(this.timer);
  }
  private show() {
    // Nobody sees it then, so the text stays old until the next tick after it shows again. Outside
    // a page there is no `PageRef`, and only `hidden` counts.
    if (document.hidden || this.page?.covered) return;
    this.host.textContent = formatDateMS(DeviceData.inst.timeOfServerMS(), 'yyyy-MM-dd hh:mm:ss:S');
  }
}
