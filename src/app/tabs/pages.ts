export const tabsPages = {
  TabsPage: { selector: 'tabs', load: () => import('./tabs.page').then(m => m.TabsPage) },
};
