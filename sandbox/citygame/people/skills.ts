import type { SkillConfig } from '../../../src/core/api/city-game-player';

const skills: [id: number, name: string, desc: string][] = [
  [201, '农牧经营', '看天吃饭，也靠脑子吃饭。管理农场、果园和牧场的本领'],
  [202, '工业制造', '让机器听话，让工序顺畅。管理矿场和工厂的本领'],
  [203, '商业零售', '懂橱窗，更懂顾客。管理各类店铺的本领'],
  [204, '餐饮食品', '味道稳定，客人才会再来。管理酒楼和食品厂的本领'],
  [205, '物流仓储', '货在路上，钱在路上。管理港口和车队的本领'],
  [206, '金融投资', '算得清风险，守得住信用。管理银行的本领'],
  [207, '研发创新', '把想法变成产品。管理研究院的本领'],
];

export const skillConfigs: SkillConfig[] = skills.flatMap(([id, name, desc]) =>
  [1, 2, 3, 4, 5].map(level => ({
    id,
    level,
    name,
    desc: `${desc}（${level} 级）。`,
    resCosts: [
      { id: 2, num: 200 * 2 ** (level - 1) },
      { id: 9603, num: level },
    ],
  })),
);
