export enum FriendListType {
  FriendList = 1,
  FriendRequest = 2,
  FriendRecommend = 3,
  FriendBlack = 4,
}

export enum FriendDealType {
  AddFriend = 1,
  DelFriend = 2,
  AddBlack = 3,
  DelBlack = 4,
}

/** The relation of another player to the player. */
export enum Relation {
  None = 0,
  /** The player has sent a friend request. */
  RequestSent = 1,
  /** The other player has sent a friend request. */
  RequestReceived = 2,
  Friend = 4,
  Blocked = 5,
}

/** The state of today's gift from or to a friend. */
export enum GiftState {
  /** The friend's gift can be claimed. */
  Waiting = 0,
  /** The player can send a gift. */
  ToGive = 1,
  /** Nothing can be claimed or sent today. */
  Done = 2,
}

/** The kind of change that the server reports. */
export enum FriendChange {
  NewFriend = 1,
  Removed = 2,
  Blocked = 3,
  Unblocked = 4,
  /** The list of friend requests has changed. */
  Requests = 5,
}

/** The answer to a friend request. */
export enum FriendAnswer {
  Refuse = 1,
  Accept = 2,
}

/** The farm state of a friend who has no farm. */
export const NO_FARM = 6

/** The key of the server id in a profile's `ext`. */
export const SERVER_KEY = 6

/** Whether the player can still enter a friend's invitation code. */
export enum InviteState {
  CanBind = 1,
  Bound = 2,
}

/** The number of friends on a page. */
export const FRIENDS_PER_PAGE = 10
