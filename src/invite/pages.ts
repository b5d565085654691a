export const invitePages = {
  ShareQxoraPage: {
    selector: 'page-share-qxora',
    segment: 'share-qxora',
    load: () => import('../pages/share-qxora/share-qxora.page').then(m => m.ShareQxoraPage),
  },
};
