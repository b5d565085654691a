import { api } from '../../core/api';
import type { PlayerSkill, SkillConfig } from '../../core/api/city-game-player';
import { answerOf } from '../../core/rpc/answer-of';
import { CityGameData } from './city-game-data';
import { SkillLearnType } from './enums';
import { ResourceRow, matchResUsual } from './resources';

/** A skill as the player stands to it, with what the next step of learning it costs. */
export interface SkillRow extends SkillConfig {
  state: SkillLearnType;
  /** Absent at the last level. */
  resCostRes?: ResourceRow[];
}

/** A skill that something requires. */
export interface SkillNeed {
  cfg: SkillConfig & { resCostRes: ResourceRow[] };
  /** Learned at that level or higher. */
  bool: boolean;
}

/** The player's skills: first those learned, then the others at level 1. Fails when the server can't tell. */
export async function playerSkillProgress(): Promise<SkillRow[]> {
  const [skills, { skills: learned = [] }] = await Promise.all([
    CityGameData.inst.skillConfigs.getData(),
    answerOf(api.cityGamePlayer.getPlayerSkills({})),
  ]);
  const configs = skills ?? [];
  await matchResUsual(configs.flatMap(({ resCosts }) => resCosts ?? [])); // one batch for the costs of all skills
  return Promise.all(
    skillSteps(configs, learned).map(async ({ config, state, costs }) => ({
      ...config,
      state,
      ...(costs && { resCostRes: await matchResUsual(costs) }),
    })),
  );
}

/** Which skills to list, in which state, and what learning the next level costs. */
export function skillSteps(configs: readonly SkillConfig[], learned: PlayerSkill[]) {
  const own = configs.filter(({ id, level }) => learned.some(skill => skill.skillId === id && skill.level === level));
  const others = configs.filter(({ id, level }) => level === 1 && !own.some(config => config.id === id));
  return [
    ...own.map(config => {
      const next = configs.find(({ id, level }) => id === config.id && level === config.level + 1);
      return {
        config,
        state: next ? SkillLearnType.learn : SkillLearnType.Unpgrade,
        costs: next && (next.resCosts ?? []),
      };
    }),
    ...others.map(config => ({ config, state: SkillLearnType.unaware, costs: config.resCosts ?? [] })),
  ];
}

/** Of required skills, which ones the player has. */
export async function skillLearened(needs: { id: number; level: number }[]): Promise<SkillNeed[]> {
  const learned = (await CityGameData.inst.playerSkills.getData()) ?? [];
  const configs = (await CityGameData.inst.skillConfigs.getData()) ?? [];
  const known = needs.flatMap(need => configs.find(({ id, level }) => id === need.id && level === need.level) ?? []);
  return Promise.all(
    known.map(async config => ({
      cfg: { ...config, resCostRes: await matchResUsual(config.resCosts ?? []) },
      bool: learned.some(({ skillId, level }) => skillId === config.id && level >= config.level),
    })),
  );
}
