export const widgetPages = {
  DayPage: { selector: 'page-day', load: () => import('./wheels/day.page').then(m => m.DayPage) },
  RegionPage: { selector: 'page-region', load: () => import('./wheels/region.page').then(m => m.RegionPage) },
  WheelsPage: { selector: 'page-wheels', load: () => import('./wheels/wheels.page').then(m => m.WheelsPage) },
  ImageFullPage: {
    selector: 'image-full',
    load: () => import('./images/image-full.page').then(m => m.ImageFullPage),
  },
};
