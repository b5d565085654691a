/** The player has asked his phone for it: what moves for show stands still, and what moves to somewhere is there at once. */
export const lessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
