/*
 * Gives a company one story at a time and carries out the player's answer. The story's number in
 * company.storyId is the only sign that something waits, and 0 means nothing does. An answer moves
 * the goods, applies brand and buff, writes one event record, and then stores the following story
 * or 0.
 */
import type { StoryConfig } from '../../../../src/core/api/city-game-company';
import { EventRecordType, StoreHouseType, TransferEventCode } from '../../../../src/core/enums/city-game';
import { Refusal } from '../../../refusal';
import type { Buffs } from '../../days/buffs';
import type { Events } from '../../days/events';
import { resItems } from '../../goods/goods';
import type { Warehouses } from '../../goods/warehouses';
import type { Company } from '../companies';
import { Outcome, beginnings, stories } from './story-book';

/** Events that wait for a decision of whoever runs a company. */
export class Stories {
  /**
   * Shared by all companies: the first to begin gets story 1, the next story 5, and after story 8
   * it starts over.
   */
  private turn = 0;
  constructor(
    private readonly buffs: Buffs,
    private readonly events: Events,
    private readonly warehouses: Warehouses,
  ) {}

  /** Something happens, unless the last thing still waits for its answer. */
  begin(company: Company) {
    // The right side runs only if nothing waits, so a skipped beginning doesn't use up a turn.
    company.storyId ||= beginnings[this.turn++ % beginnings.length];
  }
  config(storyId: number): StoryConfig {
    const { id, title, content, chooses } = this.byId(storyId);
    // The index is the position that answer expects back as chooseIndex; the outcomes stay hidden
    // from the player.
    return { storyId: id, title, content, chooses: chooses.map(({ desc }, index) => ({ index, desc })) };
  }
  private byId(storyId: number) {
    const story = stories.find(({ id }) => id === Number(storyId));
    if (!story) throw new Refusal(2071, '没有找到该事件');
    return story;
  }

  /** Says what came of it, and which story follows; 0 when this was the last. */
  answer(company: Company, storyId: number, chooseIndex: number): { nextId: number; desc: string } {
    if (company.storyId !== Number(storyId)) throw new Refusal(2072, '该事件已经处理过了');
    const choice = this.byId(storyId).chooses[chooseIndex];
    if (!choice) throw new Refusal(2073, '没有这个选项');
    // Before storyId changes, so that a company whose payment throws still has its story to
    // answer.
    const desc = this.bringAbout(company, choice.outcome);
    company.storyId = choice.next ?? 0;
    return { nextId: company.storyId, desc };
  }
  private bringAbout(company: Company, { desc, gain = '', cost = '', brand = 0, harvest }: Outcome): string {
    const { system } = this.warehouses;
    const leg = { desc: `公司事件：${desc}`, code: TransferEventCode.SYSTEM_GRANT };
    // Cost and gain are settled in one call; a cost of "2,60" takes 60 of resource 2 from the
    // company.
    this.warehouses.settle([
      { from: company.house, to: system, items: resItems(cost), ...leg },
      { from: system, to: company.house, items: resItems(gain), ...leg },
    ]);
    company.brandAwareness += brand;
    const tell = (type: EventRecordType, text: string) => {
      this.events.add(StoreHouseType.Company, company.id, type, text);
      return text;
    };
    if (harvest) {
      const { name, more, hours } = harvest;
      const effect = `资源产量提高 ${more * 100}%`;
      this.buffs.add(StoreHouseType.Company, company.id, { name, desc: effect, harvest: more, hours });
      return tell(EventRecordType.AddBuff, `${desc}${hours} 小时内${effect}。`);
    }
    // One record per answer, with cost before gain. A harvest has already returned above, so the
    // dinner that costs 100 is recorded as a buff.
    return tell(cost ? EventRecordType.ReduceRes : gain ? EventRecordType.AddRes : EventRecordType.ManageCompany, desc);
  }
}
