/** Where a post stands: in the common area or under a game. */
export enum PostHostType {
  common = 'common',
  game = 'game',
}

export enum CommentHostType {
  post = 'post',
}

export enum LikeItemType {
  post = 'post',
  comment = 'comment',
  commentReply = 'commentReply',
}

export enum LikeState {
  noCare = 'noCare',
  like = 'like',
  dislike = 'dislike',
}

/** The `type` of a leaderboard request. */
export enum RankingType {
  userQxt = 'userQxt',
  sumOfGameLevel = 'sumOfGameLevel',
  totalDayMine = 'totalDayMine',
  pullNew = 'pullNew',
}
