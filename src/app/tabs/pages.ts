export const tabsPages = {
  TabsPage: { selector: 'tabs', load: () => import('./tabs.page').then(m => m.TabsPage) },
};

type Entries = typeof tabsPages;
declare module '../../framework/pages' {
  interface Pages extends Entries {}
}
