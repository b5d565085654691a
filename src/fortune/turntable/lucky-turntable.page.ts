import { NgTemplateOutlet } from '@angular/common';
import { Component, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { LuckyTurntableAward, LuckyTurntableConfig, LuckyTurntableUser } from '../../core/api/activity';
import { CommonData } from '../../core/data/common-data';
import { DeviceData } from '../../core/data/device-data';
import { TokenData } from '../../core/data/token-data';
import { ActivityType, RpcErrorCode } from '../../core/enums';
import { pictureData } from '../../core/media/picture-data';
import { Failure, failureText } from '../../core/rpc/failure';
import { whoPlays } from '../../core/storage/local-storage';
import { safeDiv } from '../../core/util/decimals';
import { momentOf } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { BoxComponent } from '../../framework/box/box.component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { getFreeCount, getRemainCount, isActivityRunning } from './chances';
import { PrizeWheelComponent } from './prize-wheel.component';
import { WinCardComponent } from './win-card.component';

/**
 * Since when a spin may have been paid of which nobody could tell what it has won, by player and turntable: he may leave
 * and come back meanwhile.
 */
const unheard = new Map<string, number>();

/** One lucky turntable: the server draws, the wheel turns to what was drawn, and a card shows it. */
@Component({
  selector: 'page-lucky-turntable',
  imports: [BoxComponent, NgTemplateOutlet, PageWrapComponent, PrizeWheelComponent, StateComponent, WinCardComponent],
  templateUrl: './lucky-turntable.page.html',
  styleUrl: './lucky-turntable.page.css',
})
export class LuckyTurntablePage extends BLKComponent {
  override pageName = 'LuckyTurntablePage';
  /** 0 when a link from the server opened the page: then the one that runs. */
  activityId = CommonData.inst.curActivityId;
  activity?: { startTimeS: number; endTimeS: number };
  turntable?: LuckyTurntableConfig;
  /** None while nobody is signed in, and after a spin until the server has told what is left. */
  turntableUser?: LuckyTurntableUser;
  turntableAwards: LuckyTurntableAward[] = [];
  turntableLogs?: { createTimeS: number; awardName: string }[];
  readonly reading = new Reading();
  readonly readingLogs = new Reading();
  /** What was drawn, until its card is closed. */
  curWinAward?: LuckyTurntableAward;
  /** From the tap to the end of the turn. */
  spinning = false;
  isWinShown = false;
  isRuleShown = false;
  isMyAwardShown = false;
  readonly drawing = new Deed({ name: 'playLuckyTurntable', inForm: true, payment: 'turntable', what: '抽奖' });
  private readonly wheel = viewChild.required(PrizeWheelComponent);
  private loading?: Promise<void>;
  private isLeft = false;

  protected override onInit() {
    this.load();
  }
  protected override onDestroy() {
    this.isLeft = true;
    if (!this.isWinShown) this.tellWhoLeft();
  }

  get isShowTime() {
    return !!this.turntable && !!this.activity;
  }
  get activityTimeUI() {
    const { startTimeS, endTimeS } = this.activity!;
    return `${momentOf(startTimeS, 'yyyy-MM-dd')} - ${momentOf(endTimeS, 'yyyy-MM-dd')}`;
  }
  get remainCountUI() {
    return getRemainCount(this.facts, this.nowS);
  }
  get freeCountUI() {
    return getFreeCount(this.facts, this.nowS);
  }
  get qxtPriceUI() {
    return textOf(safeDiv(this.turntable?.costQXTWei, 1_000_000));
  }
  /** What the next spin costs. */
  get termsUI() {
    if (this.freeCountUI > 0) return `(${this.freeCountUI}次免费)`;
    return this.turntable ? `(${this.qxtPriceUI}${this.NAMES.QXT}1次)` : '';
  }
  get logsUI() {
    return (this.turntableLogs ?? []).map(
      ({ createTimeS, awardName }) => `${momentOf(createTimeS)} 奖品:${awardName ?? '--'}`,
    );
  }
  get background() {
    const address = pictureData.getPicture(this.turntable?.bgImage);
    return address && `url("${encodeURI(address)}")`;
  }
  private get facts() {
    return { activity: this.activity, turntable: this.turntable, user: this.turntableUser };
  }
  private get nowS() {
    return DeviceData.inst.timeOfServerS();
  }

  load() {
    void this.init();
    void this.updateLog();
  }
  /** Loads the activity; whoever asks meanwhile waits for the same answer, unless that one would be too old. */
  init(anew = false): Promise<void> {
    if (anew || !this.loading) {
      const run = this.loadActivity().finally(() => {
        if (run === this.loading) this.loading = undefined;
      });
      this.loading = run;
    }
    return this.loading!;
  }
  private loadActivity() {
    return this.reading.run(
      async () => answerOf(api.activity.getLuckyTurntable({ activityId: await this.id() })),
      ({ activity, turntable, user, awards = [] }) => {
        Object.assign(this, { activity, turntable, turntableUser: user });
        if (!this.curWinAward) this.turntableAwards = awards; // the wheel keeps what it turns to
      },
    );
  }
  updateLog() {
    return this.readingLogs.run(
      async () => answerOf(api.activity.getLuckyTurntableLogs({ activityId: await this.id() })),
      ({ logs = [] }) => (this.turntableLogs = logs),
    );
  }
  private async id() {
    return (this.activityId ||= await runningId());
  }

  async onStartClick() {
    if (this.spinning || this.drawing.running || this.curWinAward) return;
    this.spinning = true;
    this.wheel().hold();
    try {
      if (await this.mayStart()) await this.spin();
      else this.wheel().idle();
    } finally {
      this.spinning = false;
    }
  }
  /** Nobody pays a price that wasn't on show when he tapped. */
  private async mayStart(): Promise<boolean> {
    const seen = this.termsUI;
    try {
      if (!(await pageHelp.userInfoOrToLoginPage())) return false;
    } catch (error) {
      this.alert(failureText(error));
      return false;
    }
    if (!this.turntableUser || this.reading.failure || this.freeCountUI <= 0) await this.init(); // it may cost more by now
    if (this.isLeft) return false;
    const fault =
      this.reading.failure.toString() ||
      (!isActivityRunning(this.facts, this.nowS) && '活动未进行') ||
      (this.remainCountUI <= 0 && '没有抽奖次数');
    if (fault) this.alert(fault);
    if (fault || this.termsUI === seen || this.freeCountUI > 0) return !fault;
    ignoreSecondTap(); // it would pay the new one
    pageHelp.toast(`抽奖一次需要${this.qxtPriceUI}${this.NAMES.QXT}，再点一次开始`);
    return false;
  }
  private async spin() {
    const isFree = this.freeCountUI > 0;
    const hint = isFree ? undefined : `抽奖一次：${this.qxtPriceUI}${this.NAMES.QXT}`;
    const sinceS = Math.max(this.turntableLogs?.[0]?.createTimeS ?? 0, this.nowS - 5);
    const spins = this.spinsKey; // somebody else may have signed in by the answer
    const done = await this.drawing.run(
      async () => {
        const award = await this.unheardAward();
        if (award) return { result: { award } };
        return api.activity.playLuckyTurntable({ activityId: this.activityId, isFree }, { hint });
      },
      () => TokenData.inst.setAllUserTokenModified(),
    );
    const isDrawn = !!done || this.drawing.unsure;
    if (isDrawn) this.turntableUser = undefined;
    this.curWinAward = done?.result?.award;
    if (isDrawn && !this.curWinAward) {
      unheard.set(spins, sinceS);
      this.curWinAward = await this.unheardAward().catch(() => undefined); // the next tap asks again
    }
    void this.init(true); // what is left is known before the wheel stands
    if (this.isLeft) return this.tellWhoLeft();
    if (!this.curWinAward) {
      this.wheel().idle();
      return done ? this.alert('没有收到抽奖结果，请在“我的奖品”中查看') : this.tellFailure();
    }
    const index = this.turntableAwards.findIndex(({ id }) => id === this.curWinAward!.id);
    if (index >= 0) await this.wheel().turnTo(index);
    if (this.isLeft) return;
    this.isWinShown = true;
    void this.updateLog();
  }
  /** The answer got lost, or lacks the prize: the records know it. */
  private async drawnSince(timeS: number): Promise<LuckyTurntableAward | undefined> {
    await this.updateLog();
    const log = this.turntableLogs?.find(({ createTimeS }) => createTimeS > timeS);
    if (!log) return undefined;
    const { awardName: name } = log;
    return this.turntableAwards.find(award => award.name === name) ?? { id: 0, name, image: '', showImage: '' };
  }
  /** What the spin before has won: nobody pays another one for it. */
  private async unheardAward() {
    const spins = this.spinsKey;
    const sinceS = unheard.get(spins);
    if (sinceS === undefined) return undefined;
    const award = await this.drawnSince(sinceS);
    if (this.readingLogs.failure) throw new Failure('还没有查到上一次抽奖的结果，请稍后再试');
    unheard.delete(spins);
    return award;
  }
  private get spinsKey() {
    return `${whoPlays()} ${this.activityId}`;
  }
  private tellFailure() {
    const { code, fault, unsure } = this.drawing;
    if (!fault) return;
    if (unsure || code === RpcErrorCode.SYSTEM) return this.alert(fault); // nobody's answer has a number
    if (code !== RpcErrorCode.NOT_BOUND_3RD) return this.alert(`转盘抽奖请求失败,code:${code} message:${fault}`);
    pageHelp.alertNotVerified({ subTitle: `转盘抽奖请求失败,${fault}` });
  }
  private alert(subTitle: string) {
    CommonAlert.inst.createAlert({ subTitle, enableBackdropDismiss: false });
  }
  /** He left before the wheel stood still, and has won nevertheless. */
  private tellWhoLeft() {
    if (this.curWinAward) pageHelp.toast(`幸运转盘 奖品:${this.curWinAward.name}`);
  }

  onCloseAwardClick() {
    this.isWinShown = false;
    this.curWinAward = undefined;
    this.wheel().idle();
    void this.init();
  }
  onRuleClick() {
    this.isRuleShown = true;
  }
  onCloseRuleClick() {
    this.isRuleShown = false;
  }
  onMyAwardClick() {
    this.isMyAwardShown = true;
  }
  onCloseMyAwardClick() {
    this.isMyAwardShown = false;
    void TokenData.inst.setAllUserTokenModified();
  }
  goBack() {
    void pageHelp.pop();
  }
}

async function runningId(): Promise<number> {
  const { activitys = [] } = await answerOf(api.activity.getOpeningActivitys({}));
  return activitys.find(({ type }) => type === ActivityType.LuckyTurntable)?.id ?? 0;
}
