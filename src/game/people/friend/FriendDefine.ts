import type { FriendRoleInfo, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { FriendListType } from "../../../config/contract/friends"

export { FriendDealType, FriendListType, GiftState, Relation } from "../../../config/contract/friends"

export enum EFriendListOpenType {
  Default = 0,
  /** The farm's list of farms to visit. */
  Plant = 1,
  /** The farm's list of those to ask for help. */
  PlantRequestHelp = 2,
}

/** What the farm wants help with, and who has been asked already. */
export interface Help {
  landId: number
  thiefRoleId: number
  cropId: number
  shareList: readonly number[]
}

/** One of the lists, as far as its pages have come. */
export interface FriendListInfo {
  type: FriendListType
  friendList: FriendRoleInfo[]
  /** The page that came last. */
  page: number
  total_num: number
}

/** Lower ids belong to heroes that the game itself has made. */
export const FIRST_PLAYER = 100_000

/** On `normalEvent`. */
export const FriendDefine = {
  FriendInfoBack: event("FriendInfoBack"),
  /** Somebody has become something else to the player. */
  RelationChange: event<[row: FriendRoleInfo]>("FriendRelationChange"),
  /** With the profile that somebody wanted to check rather than see. */
  roleOthersCheck: event<[reply: Messages["role.role_others_s2c"]]>("roleOthersCheck"),
}
