/**
 * Maps the name by which a guild page is opened, as in `pageHelp.push('GuildLogPage', …)`, to its
 * selector and the loader of its class. The selector repeats the one in the page's decorator, so
 * both have to change together. A page's code is imported only when its `load` is called.
 */
export const guildPages = {
  GuildDetailPage: {
    selector: 'page-guild-detail',
    // The path stays a literal in each import, so that the bundler can find the module and split
    // it off.
    load: () => import('./detail/guild-detail.page').then(m => m.GuildDetailPage),
  },
  CreateGuildPage: {
    selector: 'page-create-guild',
    load: () => import('./found/create-guild.page').then(m => m.CreateGuildPage),
  },
  MemberAuditPage: {
    selector: 'page-member-audit',
    load: () => import('./detail/member-audit.page').then(m => m.MemberAuditPage),
  },
  MyGuildPage: { selector: 'page-my-guild', load: () => import('./list/my-guild.page').then(m => m.MyGuildPage) },
  RewardListPage: {
    selector: 'page-reward-list',
    load: () => import('./logs/reward-list.page').then(m => m.RewardListPage),
  },
  GuildHelpPage: {
    selector: 'page-guild-help',
    load: () => import('./rules/guild-help.page').then(m => m.GuildHelpPage),
  },
  GuildAwardHelpPage: {
    selector: 'page-guild-award-help',
    load: () => import('./rules/guild-award-help.page').then(m => m.GuildAwardHelpPage),
  },
  GuildLogPage: { selector: 'guild-log', load: () => import('./logs/guild-log.page').then(m => m.GuildLogPage) },
  UnionLogPage: { selector: 'union-log', load: () => import('./logs/union-log.page').then(m => m.UnionLogPage) },
  AreaGuildUnionLogPage: {
    selector: 'area-guild-union-log',
    load: () => import('./logs/area-guild-union-log.page').then(m => m.AreaGuildUnionLogPage),
  },
};
