import { Directive, ElementRef, inject, output } from '@angular/core';
import { boxWhileHere } from './open-boxes';

/**
 * Lies between the page and something open over it: a tap beside that and the ways back shut it. It holds a sheet at the
 * screen's lower edge, or comes before a menu and isn't seen itself:
 *
 *     <div class="veil" (shut)="open = false"><section class="sheet" role="dialog" aria-modal="true">…</section></div>
 *     <div class="veil clear" (shut)="open = false"></div><div class="menu plaque">…</div>
 */
@Directive({ selector: '.veil', host: { '(click)': 'tapped($event)' } })
export class Veil {
  readonly shut = output<void>();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    boxWhileHere(() => this.shut.emit());
  }
  protected tapped({ target }: Event) {
    if (target === this.host) this.shut.emit();
  }
}
