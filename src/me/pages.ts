/**
 * Ties the name of each page in this folder to its element selector and to a loader for its
 * component class. Every loader is a dynamic import, so a page's module is fetched when load is
 * first called, not together with this table.
 */
export const mePages = {
  ContactPage: { selector: 'page-contact', load: () => import('./tab/contact.page').then(m => m.ContactPage) },
  NewsCenterPage: {
    selector: 'page-news-center',
    load: () => import('./news/news-center.page').then(m => m.NewsCenterPage),
  },
  SettingPage: { selector: 'page-setting', load: () => import('./settings/setting.page').then(m => m.SettingPage) },
  FqaPage: { selector: 'page-fqa', load: () => import('./feedback/fqa.page').then(m => m.FqaPage) },
  UserInfoPage: {
    selector: 'page-user-info',
    // The promise gives the class itself, because then picks the named export out of the module.
    load: () => import('./profile/user-info.page').then(m => m.UserInfoPage),
  },
  AboutUsPage: { selector: 'page-about-us', load: () => import('./about/about-us.page').then(m => m.AboutUsPage) },
  RulePage: { selector: 'page-rule', load: () => import('./about/rule.page').then(m => m.RulePage) },
  MessagePage: { selector: 'page-message', load: () => import('./news/message.page').then(m => m.MessagePage) },
  RealNamePage: {
    selector: 'page-real-name',
    load: () => import('./profile/real-name.page').then(m => m.RealNamePage),
  },
};
