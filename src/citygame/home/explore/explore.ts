import { ChangeDetectorRef, Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { toFixed } from '../../../core/util/numbers';
import { outsideZone } from '../../../core/util/outside-zone';
import { waitForMS } from '../../../core/util/promises';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { Icon } from '../../../theme/icon';
import { CityGameData, cityGameMethod } from '../../data';
import { CgGainTiles, CgPopup, type Gain, gainOf } from '../../kit';
import { ExploreRoom, HomeFrame, HomeHooks } from '../home-frame';
import { HomePlayer } from '../player';
import { ExploreCountdown } from './countdown';
import { Findings, findingsOf } from './findings';

/** From the full bar to the result, and on to where the tutorial may take over. */
const RESULT_MS = 2500;
const GUIDE_MS = 700;

/** The exploration box: a draw that the server grants now and then, and what came of it. */
@Component({
  selector: 'home-explore',
  imports: [CgGainTiles, CgPopup, Icon],
  templateUrl: './explore.html',
  styleUrl: './explore.css',
})
export class HomeExplore extends BLKComponent implements ExploreRoom, HomeHooks {
  readonly countdown = new ExploreCountdown();
  /** The box offers a draw; else it shows the result of one. */
  isPrepareExp = true;
  expText = '开始探险';
  /** The next tap on the box's button closes it. */
  stopExplore = false;
  readonly asking = new Deed({ name: 'exploreLoading' });
  /** The draw has been made, its result is still on the way: so many percent. */
  isExplore = false;
  exploreProgress = 0;
  expMsg = '';
  expResText = '';
  expRes: Gain[] = [];
  isGuideExp = false;
  private readonly frame = inject(HomeFrame);
  private readonly player = inject(HomePlayer);
  private readonly view = inject(ChangeDetectorRef);
  private readonly box = viewChild.required(CgPopup);
  private ticker?: ReturnType<typeof setInterval>;

  constructor() {
    super();
    this.frame.explore = this;
    this.frame.join(this);
  }
  willEnter() {
    void this.countdown.getExpTime();
  }
  left() {
    this.countdown.expTimeClear();
  }
  protected override onDestroy() {
    clearInterval(this.ticker);
  }

  /** It isn't time for another draw yet; the server may still grant one. */
  get resting() {
    return this.isPrepareExp && this.countdown.expResTime > 0;
  }
  /** The countdown is known since the screen came up, so the box doesn't wait for the newest. */
  async opExplorerBox() {
    void this.countdown.getExpTime();
    this.stopExplore = false;
    this.isPrepareExp = true;
    this.expText = '开始探险';
    this.box().open();
  }
  async startExp() {
    if (this.stopExplore) return this.closeExp();
    if (this.isExplore || this.asking.running) return;
    const found = await this.initExplorer();
    if (!found) return;
    this.isExplore = true;
    await this.fillBar();
    await waitForMS(RESULT_MS);
    this.showResult(found);
    await waitForMS(GUIDE_MS);
    this.isGuideExp = false;
  }
  /** What the draw brought; nothing when there was none. */
  async initExplorer(): Promise<Findings | undefined> {
    const changed = () => {
      cityGameMethod.updateResState();
      void this.countdown.getExpTime();
    };
    // Their names come before the draw counts as done, or a second tap would be another one.
    const done = await this.asking.run(async () => {
      const { error, result } = await api.cityGameResource.luckDraw({});
      return error ? { error } : { result: result?.luckDraw && (await findingsOf(result.luckDraw)) };
    }, changed);
    if (done?.result) return done.result;
    if (done) this.frame.openNoticeMsg('这次探险没有结果，请稍后再试');
    this.isGuideExp = false;
    this.frame.tutorial?.closeGuide();
    this.closeExp();
    this.stopExplore = true;
    return undefined;
  }
  /** The tutorial's draw has to be seen to its end. */
  closeExp() {
    if (CityGameData.isGuide) {
      if (this.isGuideExp) return;
      void this.frame.tutorial?.afterExpGuid();
    }
    this.box().close();
  }

  private fillBar(): Promise<void> {
    this.exploreProgress = 0;
    return new Promise(resolve =>
      outsideZone(() => {
        this.ticker = setInterval(() => {
          this.exploreProgress = Math.min(100, toFixed(this.exploreProgress + 1.5 * Math.random(), 1));
          this.view.detectChanges();
          if (this.exploreProgress < 100) return;
          clearInterval(this.ticker);
          resolve();
        }, 30);
      }),
    );
  }
  private showResult({ desc, text, rows }: Findings) {
    this.expMsg = desc;
    this.expResText = text;
    this.expRes = rows.map(gainOf);
    this.stopExplore = true;
    this.expText = '确认';
    this.isPrepareExp = this.isExplore = false;
    this.box().open();
    void this.player.initUser(); // the header counts what was won
    void this.player.initRewards();
  }
}
