/*
 * Sells one pack and shows the codes bought from it. A click leads from onBuyClick through the
 * payment dialog to buy, which sends the order and has the codes read again. That reading also
 * settles a purchase whose answer was lost, so loadKeys serves both the display and the guard
 * against paying twice.
 */
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { GamePackPool } from '../../core/api/game';
import { DeviceData } from '../../core/data/device-data';
import { packNow } from '../../core/data/game-packs';
import { TokenData } from '../../core/data/token-data';
import { copysome } from '../../core/util/document';
import { momentOf } from '../../core/util/format-date';
import { plainText } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { toHtml } from '../../framework/markup';
import { pageHelp } from '../../framework/page-help';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { Reading } from '../../framework/reading';
import { faultText, isShowTime } from './terms';

/** A pack that is for sale, with the codes that the player has bought. */
@Component({
  selector: 'game-pack-item',
  imports: [HtmlWordsPipe],
  templateUrl: './game-pack-item.component.html',
  styleUrl: './coupon.css',
})
export class GamePackItemComponent extends BLKComponent {
  override pageName = 'GamePackItemComponent';
  readonly item = input.required<GamePackPool>();
  readonly gameId = input.required<number>();
  keys: { key: string; receiveTimeS: number }[] = [];
  readonly reading = new Reading();
  readonly buying = new Deed({
    name: 'buyPack',
    inForm: true,
    payment: 'gamePack',
    what: '购买礼包',
    // A function, because a required input can't be read yet while the fields are being set up.
    of: () => this.item().id,
  });
  protected readonly momentOf = momentOf;

  protected isShowTime = (timeS: number | undefined, isEnd?: boolean) =>
    isShowTime(timeS, DeviceData.inst.timeOfServerS(), isEnd);

  protected override onInit() {
    void this.loadKeys();
  }
  loadKeys() {
    return this.reading.run(
      () => answerOf(api.game.gamePackKeys({ poolId: this.item().id })),
      ({ keys = [] }) => {
        // Replaces the whole list, codes added by buy included; an answer without keys empties it.
        this.keys = keys;
        this.buying.settled(); // they tell whether it was bought
      },
    );
  }

  onBuyClick() {
    // After a lost answer a click reads the codes instead of opening the dialog; once they have
    // come, the next click opens it.
    if (this.buying.running || this.buying.mustWait(() => this.loadKeys())) return;
    const { name, content, consume = 0, token_type } = this.item();
    pageHelp.modalPayConfirm({
      tokenType: token_type,
      costValue: consume,
      priceNow: () => this.priceNow(),
      title: `购买礼包: ${plainText(name)}`,
      innerHtml: `<div>${toHtml(content)}</div>`,
      buttonText: '确认购买',
      callback: hint => this.buy(hint),
    });
  }
  private async priceNow(): Promise<number> {
    const { id, token_type } = this.item();
    // The fresh terms overwrite the item itself, so token_type has to be taken out before this
    // line, or the comparison below would find no change. A price that went from 5 to 8 in the
    // same token is returned as 8; another token throws, since the dialog was opened with the old
    // one.
    const now = Object.assign(this.item(), await packNow(this.gameId(), id));
    if (now.token_type !== token_type) throw new Failure('价格已更新，请返回后重新确认');
    return now.consume ?? 0;
  }
  private async buy(hint: string) {
    const { id, name } = this.item();
    const done = await this.buying.run(
      () => api.game.drawPacks({ poolId: id }, { hint }),
      () => {
        void TokenData.inst.setAllUserTokenModified();
        void this.loadKeys();
      },
    );
    if (done) {
      // at once: the list of codes may not come
      const key = done.result?.key;
      // Without a key in the answer the purchase still counts as done, and its code comes with the
      // reading that buy has started.
      if (key) this.keys = [...this.keys, { key, receiveTimeS: DeviceData.inst.timeOfServerS() }];
      pageHelp.alertMessage(`恭喜你成功购买${plainText(name)}`);
    } else if (this.buying.fault) pageHelp.alertMessage(faultText('购买', this.buying));
  }
  copyKeyCode(key: string) {
    pageHelp.alertMessage(copysome(key) ? `礼包码复制成功: ${key}` : '礼包码复制失败');
  }
}
