import type { FavorUpdate, FriendRoleInfo, KV, Messages } from "../../../../build/generated/messages"
import { FriendChange, FriendDealType, FriendListType, Relation } from "../../../config/contract/friends"
import { OpenFunction } from "../../../config/contract/functions"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { countRed } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import type { FriendListInfo } from "./FriendDefine"

declare global {
  interface Singletons {
    FriendModel: FriendModel
  }
}

/** The lists in the order of `FriendListType`. */
type Lists = [friends: FriendListInfo, requests: FriendListInfo, recommended: FriendListInfo, blocked: FriendListInfo]

const LAST_REQUEST = 3

/** Stores friends, friend requests, recommended players and blocked players. */
export class FriendModel {
  /** Undefined before the login. */
  friendList: Lists | undefined
  /** The server time from which new recommendations can be requested, in seconds. */
  lessRecommendTime: number | undefined
  /** The number of gifts that can be claimed. */
  friend_gift_num = 0
  /** The search results. Undefined while no search is shown. */
  searchList: FriendRoleInfo[] | undefined
  /** The role ids of all friends, also of those whose page isn't in the list. */
  readonly #friends = new Set<number>()

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#onLogin, this)
  }

  GetListInfoByType(type: FriendListType): FriendListInfo | undefined {
    return this.friendList?.[type - 1]
  }

  GetListByType(type: FriendListType): FriendRoleInfo[] | undefined {
    return this.GetListInfoByType(type)?.friendList
  }

  IsFriend(roleId: number): boolean {
    return this.#friends.has(roleId)
  }

  get knowsAllFriends(): boolean {
    return this.#friends.size >= (this.GetListInfoByType(FriendListType.FriendList)?.total_num ?? 0)
  }

  CheckRequestRed(): number {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_FRIEND)) return 0
    return this.GetListByType(FriendListType.FriendRequest)?.length ?? 0
  }

  GetFriendGiftNum(): number {
    return this.friend_gift_num
  }

  CheckRed(): number {
    return this.CheckRequestRed() + this.friend_gift_num
  }

  GetLessTime(): number {
    return this.lessRecommendTime ?? 0
  }

  /** Marks the player in all lists after the server has accepted a friend request. */
  dealt({ type, target_id }: Messages["friend.friend_deal_s2c"]): void {
    if (type !== FriendDealType.AddFriend) return
    const lists = [...(this.friendList ?? []).map(({ friendList }) => friendList), this.searchList ?? []]
    for (const row of lists.flat()) if (row.role_id === target_id) row.type = Relation.RequestSent
  }

  addPage({ type, page, num, friend_list, refresh_time }: Messages["friend.friend_list_s2c"]): void {
    this.friendList ??= emptyLists()
    if (refresh_time) this.lessRecommendTime = refresh_time
    const info = this.GetListInfoByType(type)
    // While the first page is requested again, later pages don't change the page number.
    if (info && (info.page || page === 1)) info.page = page
    if (type === FriendListType.FriendList) {
      // Friendships may have ended while the connection was lost. If the first page has all friends, only they count.
      if (page === 1 && (num < this.#friends.size || num <= friend_list.length)) this.#friends.clear()
      for (const { role_id } of friend_list) this.#friends.add(role_id)
    }
    if (info && page === 1) {
      info.friendList = [...friend_list]
      info.total_num = num
    } else if (info) {
      // A later page can contain players that a push has already added.
      const received = byId(friend_list)
      info.friendList = added(info.friendList, received).map(row => received.get(row.role_id) ?? row)
    }
  }

  change({ type, friend_list }: Messages["friend.friend_update_s2c"]): void {
    if (!this.friendList) return
    const pushed = byId(friend_list)
    const without = (list: FriendListInfo) => list.friendList.filter(({ role_id }) => !pushed.has(role_id))
    const [friends, requests, recommended, blocked] = this.friendList
    switch (type) {
      case FriendChange.NewFriend:
        friends.friendList = added(friends.friendList, pushed)
        for (const roleId of pushed.keys()) this.#friends.add(roleId)
        requests.friendList = without(requests)
        for (const row of recommended.friendList) row.type = pushed.get(row.role_id)?.type ?? row.type
        break
      case FriendChange.Removed:
        friends.friendList = without(friends)
        for (const roleId of pushed.keys()) this.#friends.delete(roleId)
        break
      case FriendChange.Blocked:
        for (const roleId of pushed.keys()) {
          this.#friends.delete(roleId)
          ISN("ChatDataCache").RemoveFriendDataByBlack(roleId)
        }
        friends.friendList = without(friends)
        blocked.friendList = added(blocked.friendList, pushed)
        break
      case FriendChange.Unblocked:
        blocked.friendList = without(blocked)
        blocked.total_num = Math.max(blocked.total_num, blocked.friendList.length)
        break
      default:
        requests.friendList = added(requests.friendList, pushed)
          .map(row => pushed.get(row.role_id) ?? row)
          .filter(row => !pushed.has(row.role_id) || isOpenRequest(row))
        requests.total_num = Math.max(requests.total_num, requests.friendList.length)
    }
  }

  setGifts(states: readonly KV[]): void {
    const friends = this.GetListByType(FriendListType.FriendList) ?? []
    for (const { k, v } of states) {
      const friend = friends.find(({ role_id }) => role_id === k)
      if (friend) friend.daily_gift_type = v
    }
  }

  /** Updates a friend's favor. */
  setFavor({ role_id, favor }: FavorUpdate): void {
    for (const friend of this.GetListByType(FriendListType.FriendList) ?? [])
      if (friend.role_id === role_id) friend.favor = favor
  }

  setGiftNum(count: number): void {
    this.friend_gift_num = count
  }

  setRecommended({ recommend_list, refresh_time }: Messages["friend.friend_refresh_recommend_s2c"]): void {
    const info = this.GetListInfoByType(FriendListType.FriendRecommend)
    if (!info) return
    info.friendList = recommend_list
    this.lessRecommendTime = refresh_time
  }

  /** Sorts players who are online first, then those who left last. */
  setFound(found: readonly FriendRoleInfo[]): void {
    this.searchList = [...found].sort(
      (a, b) => b.is_online - a.is_online || (a.is_online ? 0 : b.offline_time - a.offline_time),
    )
  }

  #onLogin(): void {
    this.friendList = emptyLists()
    this.#friends.clear()
    for (const type of [FriendListType.FriendList, FriendListType.FriendRequest])
      ISN("FriendControl").reqFriendList(type, 1)
  }
}

function emptyLists(): Lists {
  const { FriendList, FriendRequest, FriendRecommend, FriendBlack } = FriendListType
  const empty = (type: FriendListType) => ({ type, friendList: [], page: 1, total_num: 0 })
  return [empty(FriendList), empty(FriendRequest), empty(FriendRecommend), empty(FriendBlack)]
}

type Rows = ReadonlyMap<number, FriendRoleInfo>

function byId(rows: readonly FriendRoleInfo[]): Rows {
  return new Map(rows.map(row => [row.role_id, row]))
}

/** Returns the list with new players appended. */
function added(list: readonly FriendRoleInfo[], received: Rows): FriendRoleInfo[] {
  const known = byId(list)
  return [...list, ...[...received.values()].filter(({ role_id }) => !known.has(role_id))]
}

function isOpenRequest({ type }: FriendRoleInfo): boolean {
  return type >= 1 && type <= LAST_REQUEST
}

const model = () => ISN("FriendModel")
countRed("friend_red", () => model().CheckRed())
countRed(`FriendView/tab-${PanelTabType.Friend_List}`, () => model().GetFriendGiftNum())
countRed(`FriendView/tab-${PanelTabType.Friend_Request}`, () => model().CheckRequestRed())
