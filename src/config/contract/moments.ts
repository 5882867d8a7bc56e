/** The order of posts in a feed: `label`. */
export enum FeedOrder {
  Recommended = 1,
  New = 2,
}

/** The value of `is_block` for blocked players. */
export const BLOCKED = 2

/** The number of comments that a post in a feed shows. */
export const LATEST_COMMENTS = 3

/** Whether a player likes a post or comment, or withdraws the like: `act`. */
export enum LikeAction {
  Like = 1,
  Withdraw = 2,
}
