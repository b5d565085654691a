export const widgetPages = {
  ImageFullPage: {
    selector: 'image-full',
    load: () => import('./images/image-full.page').then(m => m.ImageFullPage),
  },
};

type Entries = typeof widgetPages;
declare module '../pages' {
  interface Pages extends Entries {}
}
