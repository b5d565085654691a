/*
 * Shows one award and reports through a single output that the player is done with it; the way
 * back, the confirm button and the cross all emit the same event, and the card doesn't hide
 * itself, so whoever shows it has to take it away.
 */
import { Component, input, output } from '@angular/core';
import type { LuckyTurntableAward } from '../../core/api/activity';
import { imageUrl } from '../../core/media/picture-data';
import { WayBack } from '../../framework/box/way-back.directive';
import { Icon } from '../../theme/icon';

/** The prize slides out of a red packet, and golden sparks fly. */
@Component({
  selector: 'win-card',
  imports: [Icon, WayBack],
  host: { 'animate.leave': 'leaving' },
  template: `
    <div class="packet" role="dialog" aria-modal="true" aria-label="奖品" (wayBack)="shut.emit()">
      <img src="assets/imgs/luckyTurntable/packet-back.webp" alt="" />
      <div class="prize">
        <img [src]="imageUrl(award().showImage || award().image)" alt="" />
        <b>{{ award().name }}</b>
      </div>
      <div class="sparks" aria-hidden="true">
        @for (spark of sparks; track spark) {
          <i [style.--way.deg]="spark * 24 - 84" [style.--far]="1 + (spark % 3) / 3"></i>
        }
      </div>
      <img class="front" src="assets/imgs/luckyTurntable/packet-front.webp" alt="" />
      <button type="button" class="btn yes" (click)="shut.emit()">确定</button>
    </div>
    <button type="button" class="shut" aria-label="关闭" (click)="shut.emit()"><x-icon name="close" /></button>
  `,
  styleUrl: './win-card.component.css',
})
export class WinCardComponent {
  /**
   * An empty showImage falls back to image; both are empty when the page knows a prize by its name
   * alone.
   */
  readonly award = input.required<LuckyTurntableAward>();
  readonly shut = output();
  protected readonly imageUrl = imageUrl;
  /**
   * Each number gives an angle and a reach: 0 flies at -84 degrees with 1, 7 at 84 degrees with
   * 1.33, so the fan is symmetrical about the middle.
   */
  protected readonly sparks = [0, 1, 2, 3, 4, 5, 6, 7];
}
