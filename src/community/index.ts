export { GameCommunityComponent } from './posts/game-community.component';
export { GameCommentListComponent } from './reviews/game-comment-list.component';
