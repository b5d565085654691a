/** Pictures of the icons that lead to the platform's features ("link/<name>.png"): what is on them, and their colour. */
export const linkIcons = {
  city: ['city', '#3b56c4'],
  task: ['mission', '#e8952f'],
  map: ['map', '#1f9d74'],
  auction: ['gavel', '#b8473f'],
  'red-packet': ['gift', '#d8432e'],
  change: ['coin', '#6b4bc4'],
  invite: ['people', '#2596d6'],
  guild: ['shield', '#8a6a1f'],
} as const;
/** Banners: a headline and a line below it, on the city as seen from this point of the map. */
export const linkBanners = {
  'city-banner': { title: '商途星火', line: '从一家小店，到一座城市', from: [900, 700] },
  'task-banner': { title: '每日任务', line: '做完就领，天天都有', from: [1900, 1300] },
} as const;

export type LinkIcon = keyof typeof linkIcons;
export type LinkBanner = keyof typeof linkBanners;
