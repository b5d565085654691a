export type Position = [longitude: number, latitude: number];
/** From the one that others may cover to the one on top. */
export const marks = ['free', 'normal', 'home', 'my', 'inSale'] as const;
export type Mark = (typeof marks)[number];
export const markImage = (mark: Mark) => `assets/imgs/area/marks/${mark}.png`;
export interface MapPoint {
  code: string;
  name: string;
  coord: Position;
  mark: Mark;
}
