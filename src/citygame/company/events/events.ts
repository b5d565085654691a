import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import type { StoryConfig } from '../../../core/api/city-game-company';
import { pictureData } from '../../../core/media/picture-data';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { BoxComponent } from '../../../framework/box/box.component';
import { frontBox } from '../../../framework/box/open-boxes';
import { Deed } from '../../../framework/deed';
import { Icon } from '../../../theme/icon';
import { CityGameData, CompanyOpeningType } from '../../data';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';

/** The player sees his company first. */
const SHOW_AFTER_MS = 3500;

/** An event that waits for the manager's decision, and those that follow from it. */
@Component({
  selector: 'company-events',
  imports: [BoxComponent, Icon],
  templateUrl: './events.html',
  styleUrl: './events.css',
})
export class CompanyEvents extends BLKComponent implements CompanyHooks {
  /** The story on show. */
  story?: StoryConfig;
  /** `index` of the picked option. */
  curChoose = 0;
  readonly choosing = new Deed({ inForm: true, what: '处理公司事件' });
  private readonly frame = inject(CompanyFrame);
  private readonly loader = inject(CompanyLoader);
  /** Answered, while a load that began before still names them, or put off until the next visit. */
  private readonly settled = new Set<number>();
  private timer?: number;

  constructor() {
    super();
    this.frame.join(this);
  }
  loaded() {
    const storyId = this.frame.detail?.curStoryId;
    clearTimeout(this.timer);
    if (!storyId || !this.isDue || this.story || this.settled.has(storyId)) return;
    this.showLater(storyId);
  }
  private showLater(storyId: number) {
    this.timer = window.setTimeout(() => {
      // Nothing comes between the player and what he is typing or deciding.
      if (frontBox()) this.showLater(storyId);
      else void this.getCompanyEventGame(storyId);
    }, SHOW_AFTER_MS);
  }
  left() {
    clearTimeout(this.timer);
  }
  protected override onDestroy() {
    clearTimeout(this.timer);
  }
  /** Who comes back from another page isn't asked again. */
  private get isDue() {
    const { leaved, roles, source } = this.frame;
    return !leaved && roles.isManage && source.state === CompanyOpeningType.open && !CityGameData.isGuide;
  }

  private async getCompanyEventGame(storyId: number) {
    if (!this.isDue) return;
    try {
      const story = await this.load(storyId);
      if (this.isDue) this.show(story);
    } catch (error) {
      this.frame.openNoticeMsg(`获取公司事件失败：${failureText(error)}`, '加载失败');
    }
  }
  private async load(storyId: number): Promise<StoryConfig | undefined> {
    return (await answerOf(api.cityGameCompany.getStoryConfig({ storyId }))).story;
  }
  private show(story?: StoryConfig) {
    if (story) this.settled.delete(story.storyId); // one may lead back to another
    this.story = story;
    this.curChoose = story?.chooses?.[0]?.index ?? 0;
  }

  /** The event's own scene; where it has none, the one that comes with the app shows through. */
  get scene() {
    const own = pictureData.getPicture(`cityGame/story/${encodeURIComponent(this.story?.title ?? '')}.jpg`);
    return `url("${own}"), url("assets/imgs/cityGame/story.webp")`;
  }

  putOff({ storyId }: StoryConfig) {
    this.settled.add(storyId);
    this.show();
  }
  async makeChoose({ storyId }: StoryConfig) {
    if (this.settled.has(storyId)) return; // the one that follows is on its way
    const { playerCompanyId } = this.frame;
    const answer = { playerCompanyId, storyId, chooseIndex: this.curChoose };
    const done = await this.choosing.run(
      () => worded('dealStory', api.cityGameCompany.dealStory(answer)),
      () => this.settled.add(storyId),
    );
    if (!done && this.choosing.running) return;
    if (this.story?.storyId !== storyId) return void this.loader.updateAll(); // closed before the answer came
    try {
      const { nextId, desc } = done?.result ?? {};
      this.show(nextId ? await this.load(nextId) : undefined);
      if (done && !nextId) this.frame.openNoticeMsg(desc || '处理完毕', '公司事件完成！');
      else if (!done) this.frame.tellFault(this.choosing, '公司事件出错：');
    } catch (error) {
      this.show();
      this.frame.openNoticeMsg(`公司事件出错：${failureText(error)}`);
    }
    void this.loader.updateAll(); // half an event has its price, too
  }
}
