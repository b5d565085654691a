import type { Clock } from '../../clock';
import type { Companies } from '../companies/companies';
import { companyType } from '../companies/company-types';
import { openCodes } from '../days/gifts';
import { goods } from '../goods/goods';
import { cityPrice, wantedGoods } from '../goods/prices';
import type { Citizen, People } from './people';

/** What people talk about. */
export interface Talk {
  clock: Clock;
  companies: Companies;
  people: People;
}

const pick = <T>(list: T[], seed: number) => list[Math.abs(Math.floor(seed)) % list.length];
const priceIn = (game: Talk, cityId: number, goodId: number) => {
  const good = goods.find(({ id }) => id === goodId)!;
  return `${cityPrice(good, cityId, game.clock.nowS).pveSevenDaysAvePrice} 金币`;
};

/** What somebody says when nobody has spoken for a while: always something that holds in this world today. */
export function opener(game: Talk, speaker: Citizen, turn: number): string {
  const [good] = wantedGoods(speaker.cityId, game.clock.nowS);
  const company = game.companies.of(speaker.id)[0];
  const type = company && companyType(company.companyId);
  const sold = type && [...type.retail, ...type.wholesale][0];
  const ware = goods.find(({ id }) => id === sold);
  const lines = [
    `${good.name}涨到 ${priceIn(game, speaker.cityId, good.id)}了，别急着补货。`,
    `礼包码 ${pick(Object.keys(openCodes), turn)} 还能用，去礼包中心兑换就行。`,
    '刚探险回来，腿都走细了。你们今天出发了吗？',
    company && ware ? `${company.name}刚补了一批${ware.name}，要的来市场。` : '有人一起开公司吗？我出力气，你出主意。',
    company ? `${company.name}在招人，手脚勤快的来BOSS亲聘找我。` : '想找份总经理的活儿，哪位老板收？',
    '市政厅那边听说下周要调交易税，大家合同签紧一点。',
  ];
  return pick(lines, turn);
}

/** What somebody answers to a player. */
export function answer(game: Talk, speaker: Citizen, asker: Citizen, text: string): string {
  const name = game.people.nameOf(asker.id) || '朋友';
  const company = game.companies.of(speaker.id)[0];
  const good = goods.find(good => good.id > 200 && text.includes(good.name.slice(-2)));
  if (good) return `${good.name}最近七天均价 ${priceIn(game, speaker.cityId, good.id)}，低于这个数可以收。`;
  if (/你好|大家好|嗨|哈喽|hello|hi\b/i.test(text)) return `${name}，你好呀！有什么想打听的尽管问。`;
  if (/谢谢|多谢|感谢/.test(text)) return '客气啦，街坊之间不说这个。';
  if (/礼包|兑换/.test(text)) return `试试 ${Object.keys(openCodes)[0]}，我昨天刚兑过。`;
  if (/探险|探索/.test(text)) return '探险回来要歇几个小时，影响力越高，带回来的东西越好。';
  if (/招|聘|工作|经理/.test(text))
    return company ? `${company.name}正缺人，来聊聊？` : '去BOSS亲聘看看，那儿每天都有新岗位。';
  if (/公司|农场|创业|开店/.test(text)) return '新手先开农场，本钱小，新米从来不愁卖。';
  if (/价|行情|涨|跌/.test(text))
    return `今天涨得最凶的是${wantedGoods(speaker.cityId, game.clock.nowS)[0].name}，手里有货的可以出了。`;
  return pick(
    [
      '有道理，我再想想。',
      `${name}说得对。`,
      '哈哈，我也是这么想的。',
      '这个得问问做这行的人。',
      '回头去市场上转转就知道了。',
    ],
    [...text].reduce((sum, letter) => sum + letter.charCodeAt(0), speaker.id),
  );
}
