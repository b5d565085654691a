/**
 * Lists this folder's pages by name, each with its selector and a `load()` that imports it on
 * demand.
 */
export const widgetPages = {
  WheelsPage: { selector: 'page-wheels', load: () => import('./pickers/wheels.page').then(m => m.WheelsPage) },
  MissingPage: { selector: 'page-missing', load: () => import('./missing.page').then(m => m.MissingPage) },
  ImageFullPage: { selector: 'image-full', load: () => import('./images/image-full.page').then(m => m.ImageFullPage) },
};
