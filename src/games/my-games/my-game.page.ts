/*
 * Hosts the player's games and feeds them the slot and game counts out of the user's data, on
 * entering and on each update of that data. Entering also jumps to the slots if a shared flag asks
 * for it and, once the counts are known, may announce a new slot. The last slot number seen is
 * kept in storage, so a number is announced once at most.
 */
import { Component, ElementRef, viewChild } from '@angular/core';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { isAndroid } from '../../core/device/platform';
import { keepForPlayer, readLocal } from '../../core/storage/local-storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { onReturn } from '../../framework/on-return';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { MyGamesComponent } from './my-games.component';

/** The tab of the player's own games. It tells them how many slots there are, and him when there is a new one. */
@Component({
  selector: 'page-my-game',
  imports: [MyGamesComponent, PageWrapComponent],
  template: `<page-wrap>
    <main #content><my-games /></main>
  </page-wrap>`,
})
export class MyGamePage extends BLKComponent {
  override pageName = 'MyGamePage';
  private readonly child1 = viewChild.required(MyGamesComponent);
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  constructor() {
    super();
    onReturn(() => UserData.inst.myGameDetails.setModified().catch(console.error));
  }
  protected override onInit() {
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, () => void this.getUserInfo());
  }

  async didEnter() {
    if (isAndroid()) DeviceData.inst.deviceAllAppInfos.setModified(); // games come and go there meanwhile
    if (DeviceData.inst.isPositionBottom) {
      // Cleared at once, or the next visit would jump to the slots again.
      DeviceData.inst.isPositionBottom = false;
      void this.child1().showSlots();
    }
    // The check reads `myTotalSlotNum`, which is certain to be set only after a true answer.
    if (await this.getUserInfo()) this.checkNewSlot();
  }
  /** Whoever comes back from a game finds his place again; from another tab he begins at the top. */
  willLeave() {
    if (this.nav?.length === 1) this.content().nativeElement.scrollTop = 0;
  }

  /** Whether the slots are known now. */
  private async getUserInfo(): Promise<boolean> {
    const games = this.child1();
    try {
      const user = await UserData.inst.userInfo.getData();
      if (!user) return false;
      const { enshrineGameGrade = 0, myGameNum = 0 } = user;
      // Compared before the new count is stored; afterwards the two would be equal every time.
      const isOther = games.myTotalSlotNum !== enshrineGameGrade;
      games.myTotalSlotNum = enshrineGameGrade;
      games.accountGameTotalNum = myGameNum;
      // The term is for the slot after the last: with 9 slots it is asked for number 10. A term
      // still undefined is asked for again even if the count is the same.
      if (isOther || games.slotBuyTerm === undefined) await games.checkSlotTerm(enshrineGameGrade + 1);
      return true;
    } catch (error) {
      console.error(error);
      return false;
    }
  }
  private checkNewSlot() {
    const slots = this.child1().myTotalSlotNum!;
    const last = Number(readLocal(StorageKeys.lastSlotNum));
    if (last && last >= slots) return;
    // Stored before the next check, so a number that isn't announced now won't be later either. A
    // first visit has nothing stored and just sets the mark.
    keepForPlayer(StorageKeys.lastSlotNum, `${slots}`);
    if (!last || !this.child1().haveSlotSpaceNum) return;
    CommonAlert.inst.createAlert({
      subTitle: '新槽位已开启，快去收藏游戏吧！',
      enableBackdropDismiss: false,
      button1: { text: '我知道了', handler: () => void this.child1().showSlots(true) },
    });
  }
}
