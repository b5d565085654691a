export const vipPages = {
  VipCenterPage: {
    selector: 'page-vip-center',
    load: () => import('./levels/vip-center.page').then(m => m.VipCenterPage),
  },
  VipDescriptionPage: {
    selector: 'page-vip-description',
    load: () => import('./levels/vip-description.page').then(m => m.VipDescriptionPage),
  },
  VipRewardLogsPage: {
    selector: 'vip-reward-logs',
    load: () => import('./payback/vip-reward-logs.page').then(m => m.VipRewardLogsPage),
  },
  TaskPage: { selector: 'page-task', load: () => import('./tasks/task.page').then(m => m.TaskPage) },
  ActiveTaskPage: {
    selector: 'page-active-task',
    load: () => import('./tasks/active-task.page').then(m => m.ActiveTaskPage),
  },
  ActiveTaskrulePage: {
    selector: 'page-active-taskrule',
    load: () => import('./tasks/active-taskrule.page').then(m => m.ActiveTaskrulePage),
  },
};
