/**
 * Maps the page names that `pageHelp` opens to their selectors and loaders. Each import stands
 * inside `load`, so a page's code is asked for only when its loader is called.
 */
export const fortunePages = {
  LuckyTurntablePage: {
    selector: 'page-lucky-turntable',
    load: () => import('./turntable/lucky-turntable.page').then(m => m.LuckyTurntablePage),
  },
  CrowdFundingPage: {
    selector: 'page-crowd-funding',
    load: () => import('./funding/crowd-funding.page').then(m => m.CrowdFundingPage),
  },
  CrowdFundingDetailPage: {
    selector: 'page-crowd-funding-detail',
    load: () => import('./funding/crowd-funding-detail.page').then(m => m.CrowdFundingDetailPage),
  },
  CrowdFundingPayPage: {
    selector: 'page-crowd-funding-pay',
    load: () => import('./funding/crowd-funding-pay.page').then(m => m.CrowdFundingPayPage),
  },
};
