export const widgetPages = {
  DayPage: { selector: 'page-day', load: () => import('./pickers/day.page').then(m => m.DayPage) },
  RegionPage: { selector: 'page-region', load: () => import('./pickers/region.page').then(m => m.RegionPage) },
  WheelsPage: { selector: 'page-wheels', load: () => import('./pickers/wheels.page').then(m => m.WheelsPage) },
  MissingPage: { selector: 'page-missing', load: () => import('./missing.page').then(m => m.MissingPage) },
  ImageFullPage: { selector: 'image-full', load: () => import('./images/image-full.page').then(m => m.ImageFullPage) },
};
