/*
 * Lists the player's skills and lets him pay for the next level of one. Opening a skill remembers
 * it and loads its costs into the box; studying compares those costs with freshly read ones before
 * the request goes out. Afterwards the list is read again, and when the answer was lost that list
 * decides whether the lesson counts as learned. The open box, its costs and studySkill all share
 * curSkill and upCostList.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { atSeenPrice } from '../../../framework/seen-price';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, type CostRow, SkillLearnType, type SkillRow, cityGameMethod, costText } from '../../data';
import { CgCostList, CgPageWrap, CgPopup, CgPopupS } from '../../kit';

/** What the player knows, and what learning more costs. */
@Component({
  selector: 'city-game-skill',
  imports: [CgCostList, CgPageWrap, CgPopup, CgPopupS, Icon, PageBarComponent, StateComponent],
  templateUrl: './skills.page.html',
  styleUrl: './skills.page.css',
})
export class CityGameSkill extends BLKComponent {
  override pageName = 'CityGameSkill';
  readonly SkillLearnType = SkillLearnType;
  list?: SkillRow[];
  readonly reading = new Reading();
  /** Whose box is open, or was opened last. */
  curSkill?: SkillRow;
  upTitle = '';
  /** Nothing until it is known what there is. */
  upCostList?: CostRow[];
  readonly readingCosts = new Reading();
  /** Why studying failed. */
  upnotice = '';
  readonly studying = new Deed({ inForm: true, payment: 'skill', what: '学习技能', pageTells: true });
  private readonly popupsUp = viewChild.required(CgPopup);
  private readonly popupsNotices = viewChild.required(CgPopupS);

  willEnter() {
    void this.initLoadData();
  }
  initLoadData() {
    // An open box implies that openUp has set curSkill, which loadCosts relies on.
    if (this.popupsUp().show) void this.loadCosts(); // back from the market, where the player bought what was missing
    return this.reading.run(
      () => cityGameMethod.playerSkillProgress(),
      list => (this.list = list),
    );
  }

  /** What the player's level is; a skill that he hasn't learned is listed with its first one. */
  levelOf({ state, level }: SkillRow) {
    return state === SkillLearnType.unaware ? 0 : level;
  }
  openUp(skill: SkillRow) {
    // At the top level there is nothing to buy, so the box stays shut and curSkill keeps its
    // former value.
    if (skill.state === SkillLearnType.Unpgrade)
      return this.popupsNotices().openNoticeMsg('当前等级已经达到最高，敬请期待后续开放');
    this.upTitle = skill.state === SkillLearnType.unaware ? '学习技能' : '升级技能';
    this.curSkill = skill;
    this.upnotice = '';
    void this.loadCosts();
    this.popupsUp().open();
  }
  loadCosts() {
    // Cleared before the read, since studySkill does nothing without costs: the player can't pay
    // while the box still waits for those of the skill he has just opened.
    this.upCostList = undefined;
    return this.readingCosts.run(
      () => cityGameMethod.assemblyCostRes(this.curSkill!.resCostRes ?? []),
      costs => (this.upCostList = costs),
    );
  }
  /**
   * Gives the present costs as text, in the same form as the text that studySkill passes for the
   * costs on screen. Configs are fetched first because a changed config may mean changed costs; a
   * skill gone from the new list falls back to the one asked about.
   */
  private async costNow(asked: SkillRow) {
    await CityGameData.inst.skillConfigs.getData(true);
    this.list = await cityGameMethod.playerSkillProgress();
    const now = this.list.find(({ id }) => id === asked.id) ?? asked;
    const costs = await cityGameMethod.assemblyCostRes(now.resCostRes ?? []);
    if (this.curSkill?.id === now.id) Object.assign(this, { curSkill: now, upCostList: costs }); // or he reads of another one
    return costText(costs);
  }
  buyItem({ name, id }: CostRow) {
    void pageHelp.push('CityGameTradePage', { search: name.trim(), back: true, directResId: id });
  }

  async studySkill() {
    // Both are held from here on, because the player may open another skill while the request
    // runs, and the closing message must still name what was done to this one.
    const { curSkill: skill, upTitle } = this;
    if (!skill || !this.upCostList) return;
    // A skill not learned yet counts as 0, so level 1 is asked for; one at level 3 asks for level
    // 4.
    const level = this.levelOf(skill) + 1;
    const done = await this.studying.run(
      () =>
        atSeenPrice(
          costText(this.upCostList),
          () => this.costNow(skill),
          () => api.cityGamePlayer.studySkill({ skillId: skill.id, level }),
        ),
      () => {
        // A lesson changes what the player knows and what he owns, so both are marked as out of
        // date.
        CityGameData.inst.playerSkills.setModified();
        cityGameMethod.updateResState();
      },
    );
    const { unsure } = this.studying;
    // Read after success and failure alike, but waited for only when the outcome is unknown.
    const loaded = this.initLoadData();
    if (unsure) await loaded; // the player's skills say what became of it, before he pays for the next level
    // Say level 4 was asked for and the answer got lost: a list that now shows 4 is treated as
    // success, one that still shows 3 leaves the box open with the fault in it.
    if (done || (unsure && this.hasLearned(skill.id, level))) {
      if (this.studying.isHere) this.popupsUp().close();
      this.popupsNotices().openNoticeMsg(`${upTitle}成功，提升技能等级能够胜任更多工作哦！`);
    } else this.upnotice = this.studying.faultOf(`${upTitle}失败，`);
  }
  private hasLearned(id: number, level: number) {
    // At least the level asked for is enough; with no list loaded the result is undefined, which
    // counts as not learned.
    return this.list?.some(skill => skill.id === id && this.levelOf(skill) >= level);
  }
}
