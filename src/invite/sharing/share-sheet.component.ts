/*
 * Draws one button for each way to share and reports the chosen one through `chosen`. It neither
 * shares nor hides itself: shutting the box and the cancel button both end in `shut`, and the
 * parent has to take the sheet away.
 */
import { Component, input, output } from '@angular/core';
import { BoxComponent } from '../../framework/box/box.component';
import { type ShareWay, wayIcon } from './share';

/** Asks where to share to. What is shared is up to who shows it. */
@Component({
  selector: 'share-sheet',
  imports: [BoxComponent],
  template: `
    <x-box title="分享到" (shut)="shut.emit()">
      <div class="ways">
        @for (way of ways; track way.kind) {
          <button type="button" (click)="chosen.emit(way.kind)">
            <img [src]="way.icon" alt="" width="52" height="52" />{{ way.name }}
          </button>
        }
      </div>
      @if (showCancel()) {
        <div class="actions"><button type="button" class="btn" (click)="shut.emit()">取消</button></div>
      }
    </x-box>
  `,
  styles: `
    .ways {
      display: flex;
      justify-content: space-around;
      padding: var(--s3) 0 var(--s4);
    }
    .ways > button {
      min-width: calc(64px * var(--zoom));
      font-size: var(--t-sm);
    }
    img {
      display: block;
      width: calc(52px * var(--zoom));
      height: auto;
      margin: 0 auto var(--s1);
    }
  `,
})
export class ShareSheetComponent {
  readonly showCancel = input(false);
  readonly chosen = output<ShareWay>();
  readonly shut = output<void>();
  /**
   * The buttons appear in this order. `kind` is the track key, so it must stay unique, and it also
   * names the picture: 'qq' leads to `qqIcon.png`.
   */
  protected readonly ways: { kind: ShareWay; name: string; icon: string }[] = [
    { kind: 'wechat', name: '微信', icon: wayIcon('wechat') },
    { kind: 'qq', name: 'QQ', icon: wayIcon('qq') },
    { kind: 'other', name: '其他', icon: wayIcon('other') },
  ];
}
