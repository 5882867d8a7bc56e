import type { FriendRoleInfo, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { FriendListType } from "../../../config/contract/friends"

export enum EFriendListOpenType {
  Default = 0,
  /** The farm's list of farms to visit. */
  Plant = 1,
  /** The farm's list of friends to ask for help. */
  PlantRequestHelp = 2,
}

/** The crop that needs help, and the role ids of the friends who have been asked already. */
export interface Help {
  landId: number
  thiefRoleId: number
  cropId: number
  shareList: readonly number[]
}

/** The received pages of one of the lists. */
export interface FriendListInfo {
  type: FriendListType
  friendList: FriendRoleInfo[]
  /** The page that was received last. 0 while the first page is requested again. */
  page: number
  total_num: number
}

/** Events on `normalEvent`. */
export const FriendDefine = {
  /** Friends, requests, gifts or blocked players have changed. */
  FriendInfoBack: event("FriendInfoBack"),
  /** The relation to another player has changed. */
  RelationChange: event<[row: FriendRoleInfo]>("FriendRelationChange"),
  /** A profile was received that was requested without opening the player card. */
  roleOthersCheck: event<[reply: Messages["role.role_others_s2c"]]>("roleOthersCheck"),
}
