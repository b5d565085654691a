import type { SkillConfig } from '../../../core/api/city-game-player';

/** A skill as the tags show it. */
export interface SkillTag {
  id: number;
  lv: number;
  name: string;
}

/** Skills by name; one that the game doesn't know at that level is left out. */
export const skillTags = (skills: { id: number; level: number }[], configs: readonly SkillConfig[]): SkillTag[] =>
  skills.flatMap(skill => {
    const config = configs.find(({ id, level }) => id === skill.id && level === skill.level);
    return config ? { id: config.id, lv: config.level, name: config.name ?? '' } : [];
  });
