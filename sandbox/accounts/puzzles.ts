/**
 * The slider puzzles: which part of the city map each shows (its left and top), and where the piece is missing, in
 * CSS px of a picture shown 300 px wide.
 */
export const puzzles = [
  { at: [1560, 700], hole: [172, 46] },
  { at: [1730, 60], hole: [118, 78] },
  { at: [290, 1120], hole: [206, 30] },
  { at: [1540, 1230], hole: [146, 92] },
] as const;
