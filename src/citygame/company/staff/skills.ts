import type { SkillConfig } from '../../../core/api/city-game-player';
import { cityGameMethod } from '../../data';

/** A skill as the tags show it. */
export interface SkillTag {
  id: number;
  lv: number;
  name: string;
}
interface Skill {
  id: number;
  level: number;
}

/** The skills that a post asks for, from the server's "skill id,level;…". */
export const needsOf = (skillStrs: string | undefined): Skill[] =>
  cityGameMethod.parseResStr(skillStrs).map(({ id, num }) => ({ id, level: num }));

/** Skills by name; one that the game doesn't know at that level is left out. */
export const skillTags = (skills: Skill[], configs: readonly SkillConfig[]): SkillTag[] =>
  skills.flatMap(skill => {
    const config = configs.find(({ id, level }) => id === skill.id && level === skill.level);
    return config ? { id: config.id, lv: config.level, name: config.name ?? '' } : [];
  });
