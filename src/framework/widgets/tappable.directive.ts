import { Directive, ElementRef, inject } from '@angular/core';

/** For a card that answers a tap and holds buttons of its own: the enter key opens it, too. */
@Directive({ selector: '[tappable]', host: { tabindex: '0', '(keydown.enter)': 'pressed($event)' } })
export class Tappable {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected pressed({ target }: Event) {
    if (target === this.host) this.host.click();
  }
}
