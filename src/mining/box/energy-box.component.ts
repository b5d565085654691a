/*
 * Keeps one ball in the box for each stored game, shows how much energy waits there and collects
 * it at a tap. The list of games decides which balls exist; the amounts are worked out separately
 * and later, so a new ball starts out empty. The stage reads the list of balls and the VIP
 * percentage from the component in every frame, and reports where a finger was lifted. A
 * collection empties its ball before the server answers, and a counter on the ball keeps slower
 * calculations from overwriting that.
 */
import { Component, ElementRef, NgZone, inject, input, output, viewChild } from '@angular/core';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { failureText } from '../../core/rpc/failure';
import { appConfig } from '../../core/settings/app-config';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { pageHelp } from '../../framework/page-help';
import { FlyingGains, collectEnergy } from '../../games';
import { BallStage } from './ball-stage';
import { type Point, boxSide } from './ball-world';
import { hexagonLogo } from './drawing';
import { EnergyBallEntry, isTapped } from './energy-ball';

/** Seconds that a game rests after a collection before a tap collects there again. */
const setEnergyClickTimeS = 5;
/**
 * The first is the gap between two balls when all are collected, the second the delay of the VIP
 * and guild amount behind the base amount.
 */
const { ballTimeMs, bubbleTimtMs } = appConfig.homeEnergyIntervalTime;

/** The player's stored games as balls in a mine. A tap on one collects the energy that waits in it. */
@Component({
  selector: 'energy-box',
  imports: [FlyingGains],
  template: `
    <canvas #canvas></canvas>
    <flying-gains />
    @if (failure) {
      <p role="alert">{{ failure }} <button type="button" class="btn small" (click)="againEnergyBox()">重试</button></p>
    } @else if (isEmpty) {
      <button type="button" class="btn yes" (click)="toGames.emit()">去收藏游戏</button>
    }
  `,
  styleUrl: './energy-box.component.css',
})
export class EnergyBoxComponent extends BLKComponent {
  readonly isLogin = input.required<boolean | undefined>();
  readonly vip_level = input<number>();
  /** What the VIP level adds to what a game holds, in percent. */
  readonly energyPlus = input(0);
  readonly toGames = output();
  /** May have finished a task. */
  readonly collected = output();
  /** After a collection: another ball still holds energy. */
  showLight = false;
  /**
   * Each entry's body is also in the stage's world: add and remove the two together, or a ball is
   * drawn that no longer moves, or an unseen one pushes the others.
   */
  everyEnergyBoxDatas: EnergyBallEntry[] = [];
  failure = '';
  /** The player has stored no game. */
  isEmpty = false;
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly gains = viewChild.required(FlyingGains);
  private readonly zone = inject(NgZone);
  /**
   * Unset until the view exists, because it needs the canvas; play and pause must not be called
   * before.
   */
  private stage!: BallStage;

  ngAfterViewInit() {
    // The stage listens outside Angular's zone, so the tap is brought back in for its changes to
    // reach the template.
    this.stage = new BallStage(this.canvas().nativeElement, this, point =>
      this.zone.run(() => void this.collectEnergyClick(point)),
    );
    this.listenTo(UserData.inst.myTotalGames.onUpdatedEvent, () => void this.againEnergyBox());
  }
  protected override onDestroy() {
    this.stage.destroy();
  }
  /** Nothing moves while nobody looks. */
  play() {
    this.stage.play();
  }
  /**
   * Also lets go of a ball that a finger still holds.
   */
  pause() {
    this.stage.pause();
  }

  /** Brings the balls in line with the stored games. What changes meanwhile is looked at once more. */
  againEnergyBox(): Promise<void> {
    // Calls during a run share its promise and set the flag again, so three of them cause one
    // further pass, not three, and the promise settles only after that pass.
    this.isStale = true;
    return (this.following ??= this.untilFresh());
  }
  private following?: Promise<void>;
  private isStale = false;
  private async untilFresh() {
    try {
      while (this.isStale) {
        // Cleared before the work, not after it, so that a change during the pass is not lost.
        this.isStale = false;
        await this.followGames();
      }
    } finally {
      this.following = undefined;
    }
  }
  private async followGames() {
    // A sign-in state that is still unknown counts as signed out.
    if (!this.isLogin()) {
      this.isEmpty = false;
      this.failure = '';
      return this.delArrayEnergyBox(() => true);
    }
    try {
      const gameIds = (await UserData.inst.myTotalGames.getData())?.gameIds ?? [];
      // Balls that stay keep their place, amounts and picture; only the difference is touched.
      // With balls 1 and 2 and stored games 2 and 3, ball 1 goes and 3 drops in.
      this.delArrayEnergyBox(({ GameId }) => !gameIds.includes(GameId));
      const known = this.everyEnergyBoxDatas.map(({ GameId }) => GameId);
      await this.addArrayEnergyBox(gameIds.filter(id => !known.includes(id)));
      this.isEmpty = !gameIds.length;
      this.failure = '';
    } catch (error) {
      console.error(error);
      // With balls in the box the old state stays on show, and the error goes to the console
      // alone.
      if (!this.everyEnergyBoxDatas.length) this.failure = failureText(error);
    }
  }
  private delArrayEnergyBox(isGone: (ball: EnergyBallEntry) => boolean) {
    // The bodies go first, while the old list still tells which they are.
    this.everyEnergyBoxDatas.filter(isGone).forEach(({ smallbox }) => this.stage.world.remove(smallbox));
    this.everyEnergyBoxDatas = this.everyEnergyBoxDatas.filter(ball => !isGone(ball));
  }
  private async addArrayEnergyBox(gameIds: number[]) {
    if (!gameIds.length) return;
    const { myGames, gameInfos } = await UserData.inst.getMyGameListWithGameInfoByGameIds(gameIds);
    const items = await UserData.inst.getMyGameItemList(gameIds);
    // Balls drop only when both answers are there, so a failed request leaves no half-made ones
    // behind.
    const balls = items.map(item => new EnergyBallEntry(item, this.stage.world.drop()));
    this.everyEnergyBoxDatas.push(...balls);
    balls.forEach((ball, index) => {
      // The index ties a picture to its ball, so the lists must share one order. A picture that
      // fails leaves the ball without a logo, but it can still be tapped.
      hexagonLogo(myGames[index]?.logo || gameInfos[index]?.icon).then(
        logo => (ball.logo = logo),
        error => console.warn(error),
      );
    });
    this.setTimeout(() => void this.calculationWaitEnergy(), 1000);
  }

  /** Works out anew how much waits in each ball. */
  async calculationWaitEnergy() {
    await Promise.all(this.everyEnergyBoxDatas.map(ball => this.calculate(ball)));
  }
  private async calculate(ball: EnergyBallEntry) {
    // Noted before the first wait. A collection raises the counter at its start and at its end, so
    // a calculation begun before it (0, then 1) or during it (1, then 2) finds another number and
    // drops its result.
    const { collections } = ball;
    try {
      const amounts = await ball.item.getWaitEnergyofAll();
      const record = await ball.item.getData();
      if (collections !== ball.collections) return; // these figures are older than the collection
      ball.energyMax = record?.energyMax ?? 0;
      ball.fill(amounts);
    } catch (error) {
      // The ball keeps its last figures, and one failure does not stop the calculation of the
      // other balls.
      console.error('waiting energy:', error);
    }
  }

  async collectEnergyClick(point: Point) {
    for (const ball of this.everyEnergyBoxDatas) {
      if (ball.waitCollecntEnergyNum <= 0 || !isTapped(ball, point)) continue;
      const record = await ball.item.getData().catch(() => null);
      // Measured by the server's clock: with a last end at 1000, a tap at 1003 does nothing and
      // one at 1005 collects. Without a record the end counts as 0, so the tap goes through.
      if (DeviceData.inst.timeOfServerS() - (record?.lastEndTimeS ?? 0) < setEnergyClickTimeS) return;
      void this.collectEnergy(ball);
    }
  }
  /** The ball is empty at once; without a success it has its energy back. */
  async collectEnergy(ball: EnergyBallEntry): Promise<boolean> {
    if (ball.collecting.running || ball.waitCollecntEnergyNum <= 0) return false;
    // Kept for the way back: with 12 and 3, the ball shows 0 during the request and holds 15 again
    // if it fails.
    const amounts = { baseNum: ball.waitBaseEnergyNum, vipProNum: ball.waitPlusEnergyNum };
    this.collectEnergyFly(ball, `${amounts.baseNum}`);
    if (amounts.vipProNum > 0) this.collectEnergyFly(ball, `+${amounts.vipProNum}`, bubbleTimtMs);
    ball.fill({ baseNum: 0, vipProNum: 0 });
    ball.collections++;
    // The imported function, not this method of the same name.
    const done = await collectEnergy(ball.collecting, ball.item);
    ball.collections++;
    if (done) {
      this.showLight = this.everyEnergyBoxDatas.some(({ waitCollecntEnergyNum }) => waitCollecntEnergyNum > 0);
      this.collected.emit();
    } else ball.fill(amounts);
    // The outcome is not known, so the amounts just put back may be wrong. It has to come after
    // the second increase of the counter, or its result would be dropped.
    if (ball.collecting.unsure) void this.calculate(ball);
    return done;
  }
  /** Amounts rise from the ball to the balances. */
  private collectEnergyFly({ smallbox }: EnergyBallEntry, text: string, delayMS = 0) {
    const box = this.host.getBoundingClientRect();
    const scale = box.width / boxSide;
    // Box units become screen pixels: in a box 195 wide the scale is 0.5, and a ball at x 100
    // starts 50 from the left edge. It is worked out before the delay, so the second amount rises
    // from where the ball was at the tap.
    const from = { x: box.left + smallbox.position.x * scale, y: box.top + smallbox.position.y * scale };
    const to = { x: box.left + box.width / 4, y: box.top + box.width / 6 };
    const fly = () => this.gains().fly(text, from, delayMS > 0, to);
    if (delayMS) this.setTimeout(fly, delayMS);
    else fly();
  }

  /** For members: all balls, one after the other. */
  oneKeyCollection() {
    // Only a known level of 0 is turned away; an undefined one passes.
    if (this.vip_level() === 0)
      return CommonAlert.inst.createAlert({
        title: '温馨提示',
        subTitle: '您的权限不足，赶快开通会员吧！',
        enableBackdropDismiss: false,
        button1: { text: '取消' },
        button2: { text: '升级会员', handler: () => void pageHelp.push('VipCenterPage') },
      });
    if (!this.everyEnergyBoxDatas.some(({ waitCollecntEnergyNum }) => waitCollecntEnergyNum > 0))
      return pageHelp.toast('还没有可以收取的活力值');
    // An empty ball is skipped by collectEnergy but keeps its turn, so the third ball starts after
    // twice the gap even if the second had nothing.
    this.everyEnergyBoxDatas.forEach((ball, index) =>
      this.setTimeout(() => void this.collectEnergy(ball), index * ballTimeMs),
    );
  }
}
