/** The component that the server may place on the home tab, by selector. */
export const homeBlocks = {
  'home-icon': () => import('./icons/home-icon.component').then(m => m.HomeIconComponent),
};
