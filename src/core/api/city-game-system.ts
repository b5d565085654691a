import { method, namespace } from './method';

/** A building of the home map, or with `configId` 0 the background of a city. */
export interface MainPageConfig {
  name: string;
  /** Picture name. */
  bg: string;
  /** Shown while touched: "picture;x,y;w,h". */
  animation?: string;
  /** Frames shown over it: "cycles a second;x,y;w,h;picture,picture…". */
  dynamic?: string;
  /** "x,y" in map pixels. */
  posi: string;
  /** "w,h" in map pixels. */
  size: string;
  configId: number;
  /** 0: every city; a building of a city replaces the one with the same name. */
  cityId: number;
  /** What a tap opens (BuildEntryType); may come as text. */
  entry: number | string;
  /** Read according to `entry`. */
  params?: string;
  /** Whether the city's level lets a tap open it. */
  open?: boolean;
}

export const cityGameSystem = namespace('cityGameSystem', {
  /** Marks a section of the tutorial (ClientGuidePageType) as done. */
  completeGuide: method<{ guideId: number }>(),
  /** Which of the given sections the player hasn't done yet. */
  getGuide: method<{ guideIds: number[] }, { noFinishGuideIds?: number[] }>(),
  getMainPageConfig: method<{}, { mainPageConfigs?: MainPageConfig[] }>(),
});
