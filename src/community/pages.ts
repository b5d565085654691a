/**
 * Maps each community page's name to its selector and a loader. The keys are the names that
 * callers in the other files hand to pageHelp.push, such as 'PostDetailPage', so a renamed key has
 * to be changed there too. Each load uses a dynamic import, so a page's module is evaluated when
 * load is called, not when this table is imported.
 */
export const communityPages = {
  PostDetailPage: {
    selector: 'post-detail',
    load: () => import('./posts/post-detail.page').then(m => m.PostDetailPage),
  },
  CommentDetailPage: {
    selector: 'comment-detail',
    load: () => import('./posts/comment-detail.page').then(m => m.CommentDetailPage),
  },
  PostEditlPage: {
    selector: 'page-post-edit',
    load: () => import('./writing/post-edit.page').then(m => m.PostEditlPage),
  },
  CommentEditPage: {
    selector: 'page-comment-edit',
    load: () => import('./writing/comment-edit.page').then(m => m.CommentEditPage),
  },
  CommentReplyEditPage: {
    selector: 'page-comment-reply-edit',
    load: () => import('./writing/comment-reply-edit.page').then(m => m.CommentReplyEditPage),
  },
  GameCommentRepliesPage: {
    selector: 'game-comment-replies',
    load: () => import('./reviews/game-comment-replies.page').then(m => m.GameCommentRepliesPage),
  },
  GameCommentEditPage: {
    selector: 'game-comment-edit',
    load: () => import('./reviews/game-comment-edit.page').then(m => m.GameCommentEditPage),
  },
};
