/** One picture to prepare: its address below the image root, its drawing, and the pixels it gets. */
export interface Drawing {
  path: string;
  svg: string;
  size: [width: number, height: number];
  /** Of the compression, 0 to 1. */
  quality?: number;
}
export const square = (path: string, pixels: number, svg: string): Drawing => ({ path, svg, size: [pixels, pixels] });
