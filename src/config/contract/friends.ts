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

/** What somebody is to the player. */
export enum Relation {
  None = 0,
  /** The player has asked for friendship. */
  Asked = 1,
  /** They have asked the player. */
  Asks = 2,
  Friend = 4,
  Blocked = 5,
}

/** Today's gift from and to a friend. */
export enum GiftState {
  /** One waits to be taken. */
  Waiting = 0,
  /** The player may give one. */
  ToGive = 1,
  Done = 2,
}

/** What a push has changed. */
export enum FriendChange {
  NewFriend = 1,
  Removed = 2,
  Blocked = 3,
  Unblocked = 4,
  Requests = 5,
}

/** How somebody's wish for friendship is answered. */
export enum FriendAnswer {
  Refuse = 1,
  Accept = 2,
}

/** In place of how a friend's farm stands: they have none. */
export const NO_FARM = 6
