export const widgetPages = {
  ImageFullPage: {
    selector: 'image-full',
    load: () => import('./images/image-full.page').then(m => m.ImageFullPage),
  },
};
