/*
 * Describes the texts that exist before play starts, as a tree of words and their answers, with a
 * short helper to write them down.
 */
import type { MomentName } from '../pictures/draw/platform/moments';

/** Something that a resident wrote before the player came. */
export interface Seed {
  /** The resident. */
  by: number;
  hoursAgo: number;
  content: string;
  title?: string;
  images?: string[];
  likes?: number;
  dislikes?: number;
  /**
   * Each can have answers again, to any depth.
   */
  answers?: Seed[];
}

type More = { title?: string; pictures?: MomentName[]; likes?: number; dislikes?: number };
/**
 * Picture names become file names: a name x gives "post-x.jpg".
 */
export const said = (
  by: number,
  hoursAgo: number,
  content: string,
  { pictures = [], ...more }: More = {},
  answers: Seed[] = [],
): Seed => ({ by, hoursAgo, content, images: pictures.map(name => `post-${name}.jpg`), ...more, answers });
