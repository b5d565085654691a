import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { CityGameData, ClientGuidePageType, Point } from '../../data';
import { CgGuideWrap } from '../../kit';
import { HomeFrame, HomeHooks, TutorialRoom } from '../home-frame';
import { optional } from '../loading/progress';
import type { MapBuilding } from '../map/scenery';
import { Section, expToCom, guideIds, nextSection, taskGuide } from './sections';
import { Find, settled } from './settled';

/** How long a step waits for what it points at, before it gives the screen back. */
const PATIENCE_MS = 5000;
/** The finger is on its way, and taps would still count where it was. */
const MOVE_MS = 300;
const TOAST_MS = 2000;
const FARM = '农场';
const TALENTS = 'BOSS亲聘';
const SERVICES = '公共服务中心';
const EXPLORE_TEXT =
  '首先，每天都可以进行探险，探险可以获得一些基础物资，玩家影响力越大，获得的物资品质越高或数量越多。现在，请点击【探险】。';

/**
 * Leads a new player through the home screen, one section at a time: a text, then a finger on what it speaks of. The
 * server keeps which sections are finished, so after whatever ends one (another page, a failure, a reload) the next
 * showing of the screen goes on.
 */
@Component({
  selector: 'home-tutorial',
  imports: [CgGuideWrap],
  template: '<cg-game-guide (textclick)="guideHandle(true)" (pitchclick)="guideHandle(false)" />',
})
export class HomeTutorial extends BLKComponent implements TutorialRoom, HomeHooks {
  /** The running section, and how far it has come. */
  guide: { gid: ClientGuidePageType; step: number } | null = null;
  private readonly frame = inject(HomeFrame);
  private readonly overlay = viewChild.required(CgGuideWrap);
  private shown = false;
  private choosing = false;
  /** What the finger points at. */
  private target?: Find;
  /** The building that glows under the finger. */
  private lit?: MapBuilding;

  constructor() {
    super();
    this.frame.tutorial = this;
    this.frame.join(this);
  }
  protected override onInit() {
    this.addEventListener('resize', () => this.target && void this.point(this.target));
  }
  protected override onDestroy() {
    this.left();
  }
  ready() {
    this.shown = true;
    void this.initGuide();
  }
  left() {
    this.shown = false;
    if (this.guide) this.closeGuide(); // else the flag may be another page's by now
  }

  async initGuide() {
    if (this.choosing) return;
    this.choosing = true;
    const section = await this.choose();
    this.choosing = false;
    if (section && this.shown && !this.guide) this.start(section);
  }
  private async choose(): Promise<Section | undefined> {
    const user = await optional(UserData.inst.userInfo.getData());
    if (!user?.nickName) return undefined;
    const { result } = await api.cityGameSystem.getGuide({ guideIds });
    const section = nextSection(result?.noFinishGuideIds ?? []);
    // without its building the section would be finished before it has led anywhere
    const possible = section !== expToCom || (await settled(() => this.frame.map?.pictureOf(FARM), PATIENCE_MS));
    return possible ? section : undefined;
  }
  private start({ gid, step, text, atOnce }: Section) {
    CityGameData.isGuide = true;
    this.guide = { gid, step };
    this.say(text);
    if (atOnce) void this.finishGuide();
  }
  async afterExpGuid() {
    if (CityGameData.isGuide) this.start(taskGuide);
  }
  async finishGuide() {
    const { guide } = this;
    if (!guide) return;
    const { error } = await api.cityGameSystem.completeGuide({ guideId: guide.gid });
    if (error && this.guide === guide) this.closeGuide();
  }
  closeGuide() {
    this.overlay().showWrap(false);
    this.glow();
    this.target = undefined;
    this.guide = null;
    CityGameData.isGuide = false;
  }

  guideHandle(fromText: boolean) {
    if (!this.guide) return;
    if (fromText) this.dealText(this.guide);
    else this.dealFringer(this.guide);
  }
  private dealText(guide: { step: number }) {
    switch (guide.step) {
      case 0:
        guide.step = 1;
        return this.say(EXPLORE_TEXT);
      case 1:
        guide.step = 2;
        void this.finishGuide();
        return void this.point(this.part('[data-control=explore]'));
      case 6:
        guide.step = 6.1;
        return this.toBossInt(FARM, [1400, 20]);
      case 9:
        guide.step = 10;
        return this.toBossInt(TALENTS, [1700, 900]);
      case 11:
        guide.step = 12;
        void this.finishGuide();
        return void this.point(this.part('[data-control=mission]'));
      case 14:
        guide.step = 15;
        return this.toBossInt(SERVICES, [1400, 550]);
      case 16:
        guide.step = 16.1;
        return void this.point(this.part('[data-control=friends]'));
      case 100:
        return this.closeGuide();
    }
  }
  private dealFringer(guide: { step: number }) {
    const { buildings, explore, friends } = this.frame;
    switch (guide.step) {
      case 2:
        guide.step = 2.1;
        explore!.isGuideExp = true;
        void explore!.opExplorerBox();
        return void this.point(this.part('[data-control=start-exploration]'));
      case 2.1:
        this.target = undefined;
        this.overlay().showWrap(false);
        return void explore!.startExp();
      case 6.1:
        guide.step = 7;
        buildings!.getCompanyPop(this.lit!);
        return void this.point(this.part(`home-buildings [data-company="${this.farm?.configId}"]`));
      case 7:
        this.frame.toCompany(this.farm!, 1);
        this.closeGuide();
        return buildings!.cancelCompanyBox();
      case 10:
        return void this.leaveFor(() => buildings!.toPage(this.lit?.params ?? ''));
      case 12:
        return void this.leaveFor(() => pageHelp.open('CityGameMisssionLogsPage'));
      case 15:
        return void this.leaveFor(() => pageHelp.open('CityGameCityVisitorPage'));
      case 16.1:
        this.closeGuide();
        return friends!.showFriendBox();
    }
  }
  /** The company type "农场" in the open list. */
  private get farm() {
    return this.frame.buildings?.curCompanylist.find(({ data }) => data.name === FARM);
  }
  /** Ends the section with a page. Where there is no such page yet, the tutorial goes on as if one had come back from it. */
  private async leaveFor(open: () => Promise<boolean>) {
    const opened = open();
    this.closeGuide();
    if (!(await opened)) this.setTimeout(() => void this.initGuide(), TOAST_MS);
  }

  private say(text: string) {
    this.target = undefined;
    this.overlay().setSend(true);
    this.overlay().setText(text);
  }
  /** Moves the map to a building and points at it. */
  private toBossInt(name: string, place: Point) {
    const { map } = this.frame;
    void this.point(() => {
      map?.moveToBuidding(place);
      return map?.pictureOf(name);
    });
    this.glow(map?.builddings.find(building => building.name === name));
  }
  private glow(building?: MapBuilding) {
    if (this.lit) this.lit.addContour = false;
    if (building) building.addContour = true;
    this.lit = building;
  }
  /** Moves the finger to something as soon as it is there. If it doesn't come, the player goes on without the tutorial. */
  private async point(target: Find) {
    this.target = target;
    this.overlay().setSend(false);
    if (this.frame.chat?.showRecord) this.frame.chat.flodRecord(true);
    const element = await settled(target, PATIENCE_MS);
    if (this.target !== target) return;
    if (!element) return this.closeGuide();
    this.overlay().pointAt(element);
    this.setTimeout(() => this.overlay().setSend(true), MOVE_MS);
  }
  /** A part of the home screen, by a selector. */
  private part(selector: string): Find {
    return () => this.host.parentElement?.querySelector(selector);
  }
}
