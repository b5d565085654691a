/*
 * Draws a packet as a stack of pictures with its message on top, and offers two ways of sending
 * it. It keeps no state and does nothing itself: a tap on a share button emits the way chosen, and
 * closing emits `shut`. Whoever shows it has to do the sending and take it away.
 */
import { Component, input, output } from '@angular/core';
import { WayBack } from '../../framework/box/way-back.directive';
import { Icon } from '../../theme/icon';
import type { ShareWay } from '../sharing/share';

/**
 * Common start of the picture paths: with 'back.webp' it gives
 * 'assets/imgs/redPacket/layer-back.webp'.
 */
const layers = 'assets/imgs/redPacket/layer-';

/** A packet that has just been filled: coins fall in, the seal closes it, and it can be sent. */
@Component({
  selector: 'packet-moment',
  imports: [Icon, WayBack],
  template: `
    <section class="moment" role="dialog" aria-modal="true" aria-label="分享红包" (wayBack)="shut.emit()">
      <button type="button" class="corner" aria-label="关闭" (click)="shut.emit()"><x-icon name="close" /></button>
      <div class="envelope sealing">
        <img [src]="layers + 'back.webp'" alt="" /><img class="up" [src]="layers + 'up.webp'" alt="" />
        <img class="coin" [src]="layers + 'coin.webp'" alt="" /><img
          class="coin"
          [src]="layers + 'coin.webp'"
          alt=""
        /><img class="coin" [src]="layers + 'coin.webp'" alt="" /> <img [src]="layers + 'front.webp'" alt="" /><img
          class="flap"
          [src]="layers + 'flap.webp'"
          alt=""
        /><img class="seal" [src]="layers + 'seal.webp'" alt="" /><img
          class="sparks"
          [src]="layers + 'sparks.webp'"
          alt=""
        />
        <p>{{ message() }}</p>
      </div>
      <div class="actions city">
        <button type="button" class="btn yes" (click)="share.emit('wechat')">分享给微信好友</button>
        <button type="button" class="btn" (click)="share.emit('qq')">分享给QQ好友</button>
      </div>
    </section>
  `,
  styleUrl: './packet-moment.component.css',
})
export class PacketMomentComponent {
  readonly message = input('');
  readonly share = output<ShareWay>();
  /**
   * Emitted by the close button and by `wayBack` alike, so both ways out end in the same handler.
   */
  readonly shut = output<void>();
  /**
   * A template reaches members of its class but not constants of the module, hence this copy.
   */
  protected readonly layers = layers;
}
