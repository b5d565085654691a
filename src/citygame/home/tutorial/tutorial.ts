import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { CityGameData, ClientGuidePageType, Point } from '../../data';
import { CgGuideWrap, Pointer, settled } from '../../kit';
import { HomeFrame, HomeHooks, TutorialRoom } from '../home-frame';
import { optional } from '../loading/progress';
import type { MapBuilding } from '../map/scenery';
import { Section, Step, backToFarm, expToCom, exploration, guideIds, nextSection, taskGuide } from './sections';

/** Buildings by the names on the map. */
const FARM = '农场';
const TALENTS = 'BOSS亲聘';
const SERVICES = '公共服务中心';
const FARM_PLACE: Point = [1400, 20];
const TOAST_MS = 2000;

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
  guide: { gid: ClientGuidePageType; step: Step } | null = null;
  private readonly frame = inject(HomeFrame);
  private readonly overlay = viewChild.required(CgGuideWrap);
  private pointer!: Pointer;
  private shown = false;
  private choosing = false;
  /** Since the app's start: who leaves the farm while his rice grows, knows the way. */
  private knowsFarm = false;
  /** The building that glows under the finger. */
  private lit?: MapBuilding;

  constructor() {
    super();
    this.frame.tutorial = this;
    this.frame.join(this);
  }
  protected override onInit() {
    this.pointer = new Pointer(this.overlay(), () => this.closeGuide());
    this.addEventListener('resize', () => this.pointer.pointAgain());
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
    if (this.guide)
      this.closeGuide(); // else the flag may be another page's by now
    else this.glow();
  }

  /** Starts the section that is next. */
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
    if (section === backToFarm && this.knowsFarm) return undefined;
    // without its building the section would be finished before it has led anywhere
    if (section === expToCom && !(await settled(() => this.frame.map?.pictureOf(FARM)))) return undefined;
    // no congratulations on an exploration that a reload or a failure has prevented
    if (section === taskGuide && (await this.mayExplore())) return exploration;
    return section;
  }
  private async mayExplore() {
    const { result } = await api.cityGameResource.getRetainLuckDrawTime({});
    return !!result && !(result.retainTimeS > 0); // who has never explored has no time to wait for
  }
  private start({ gid, step, text, atOnce }: Section) {
    CityGameData.isGuide = true;
    this.guide = { gid, step };
    this.knowsFarm ||= step === Step.farmText || step === Step.farmAgainText;
    this.pointer.say(text);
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
    this.pointer.hide();
    this.glow();
    this.guide = null;
    CityGameData.isGuide = false;
  }

  guideHandle(fromText: boolean) {
    if (!this.guide) return;
    if (fromText) this.dealText(this.guide);
    else this.dealFringer(this.guide);
  }
  private dealText(guide: { step: Step }) {
    switch (guide.step) {
      case Step.welcomeText:
        return this.start(exploration);
      case Step.exploreText:
        guide.step = Step.exploreButton;
        void this.finishGuide();
        return this.toControl('explore');
      case Step.farmText:
        guide.step = Step.farm;
        return this.toBossInt(FARM, FARM_PLACE);
      case Step.farmAgainText:
        return this.showFarm();
      case Step.talentsText:
        guide.step = Step.talents;
        return this.toBossInt(TALENTS, [1700, 900]);
      case Step.rewardText:
        guide.step = Step.missionButton;
        void this.finishGuide();
        return this.toControl('mission');
      case Step.servicesText:
        guide.step = Step.services;
        return this.toBossInt(SERVICES, [1400, 550]);
      case Step.friendsText:
        guide.step = Step.friendButton;
        return this.toControl('friends');
      case Step.lastText:
        return this.closeGuide();
    }
  }
  private dealFringer(guide: { step: Step }) {
    const { buildings, explore, friends } = this.frame;
    switch (guide.step) {
      case Step.exploreButton:
        guide.step = Step.startButton;
        explore!.isGuideExp = true;
        void explore!.opExplorerBox();
        return this.toControl('start-exploration');
      case Step.startButton:
        this.pointer.hide(); // until the exploration calls afterExpGuid
        return void explore!.startExp();
      case Step.farm:
        guide.step = Step.farmInList;
        buildings!.getCompanyPop(this.lit!);
        return this.toControl(`company-${this.farm?.configId}`);
      case Step.farmInList:
        this.frame.toCompany(this.farm!, 1);
        this.closeGuide();
        return buildings!.cancelCompanyBox();
      case Step.talents:
        return void this.leaveFor(buildings!.toPage(this.lit!.params ?? ''));
      case Step.missionButton:
        return void this.leaveFor(pageHelp.push('CityGameMisssionLogsPage'));
      case Step.services:
        return void this.leaveFor(pageHelp.push('CityGameCityVisitorPage'));
      case Step.friendButton:
        this.closeGuide();
        return friends!.showFriendBox();
    }
  }
  /** The company type in the open list. */
  private get farm() {
    return this.frame.buildings?.curCompanylist().find(({ data }) => data.name === FARM);
  }
  /** When the page doesn't open, the tutorial goes on as if the player had come back from it. */
  private async leaveFor(opened: Promise<boolean>) {
    this.closeGuide();
    if (!(await opened)) this.setTimeout(() => void this.initGuide(), TOAST_MS);
  }

  /** Points at a button of the home screen, by its `data-control`. */
  private toControl(name: string) {
    const { chat } = this.frame;
    if (chat?.showRecord) chat.flodRecord(true); // it hides some of them
    void this.pointer.point(() => this.host.parentElement?.querySelector(`[data-control="${name}"]`));
  }
  /** Moves the map to a building and points at it. */
  private toBossInt(name: string, place: Point) {
    const { map } = this.frame;
    this.glow(map?.builddings.find(building => building.name === name));
    void this.pointer.point(() => {
      map?.moveToBuidding(place);
      return map?.pictureOf(name);
    });
  }
  /** Where it is; the player is free to go there. */
  private showFarm() {
    const { map } = this.frame;
    this.closeGuide();
    this.glow(map?.builddings.find(({ name }) => name === FARM));
    map?.moveToBuidding(FARM_PLACE);
  }
  private glow(building?: MapBuilding) {
    if (this.lit) this.lit.addContour = false;
    if (building) building.addContour = true;
    this.lit = building;
  }
}
