import type { KV, Messages, Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { FRIENDS_PER_PAGE, FriendChange, FriendDealType, FriendListType } from "../../../config/contract/friends"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { tip } from "../../../ui/text/tip"
import { FriendDefine } from "./FriendDefine"

declare global {
  interface Singletons {
    FriendControl: FriendControl
  }
}

/** The value of `checkOtherType` for profile requests that don't open the player card. */
const CHECK = 1

/** Sends requests about friends and other players' profiles, and handles the replies. */
export class FriendControl implements Control {
  readonly #model = ISN("FriendModel")
  /** The players whose cards were requested. Checks open no card, even if a screen repeats them after a reconnect. */
  readonly #cards = new Set<number>()

  constructor() {
    const notify = () => normalEvent.emit(FriendDefine.FriendInfoBack)
    netManager.addEventListener("friend.friend_deal_s2c", message => {
      this.#model.dealt(message)
      notify()
      // The player card has closed, so this text confirms the request.
      if (message.type === FriendDealType.AddFriend)
        tip(this.#model.IsFriend(message.target_id) ? Texts.FriendsNow : Texts.FriendshipAsked)
    })
    netManager.addEventListener("friend.friend_list_s2c", message => {
      this.#model.addPage(message)
      notify()
      if (message.type === FriendListType.FriendList && !this.#model.knowsAllFriends) this.reqMoreFriends()
    })
    netManager.addEventListener("friend.friend_update_s2c", message => {
      this.#model.change(message)
      notify()
      for (const row of message.friend_list) normalEvent.emit(FriendDefine.RelationChange, row)
      // The chat forgets blocked players, and counts only messages of players whom it knows.
      if (message.type === FriendChange.Unblocked)
        ISN("ChatControl").reqFriendInfoList(message.friend_list.map(({ role_id }) => role_id))
    })
    netManager.addEventListener("friend.friend_give_gift_s2c", ({ friend_gift_state }) => {
      this.#onGifts(friend_gift_state ? [friend_gift_state] : [])
    })
    netManager.addEventListener("friend.friend_claim_gift_s2c", ({ friend_gift_state, reward_list }) => {
      this.#onGifts(friend_gift_state ? [friend_gift_state] : [], reward_list)
    })
    netManager.addEventListener("friend.friend_give_and_claim_gift_s2c", ({ friend_gift_state, reward_list }) => {
      this.#onGifts(friend_gift_state, reward_list)
    })
    netManager.addEventListener("friend.friend_refresh_recommend_s2c", message => {
      this.#model.setRecommended(message)
      notify()
    })
    netManager.addEventListener("friend.friend_gift_num_s2c", ({ num }) => this.#model.setGiftNum(num))
    netManager.addEventListener("friend.friend_search_s2c", ({ role_list }) => {
      this.#model.setFound(role_list)
      notify()
    })
    netManager.addEventListener("marry.favor_give_flower_s2c", ({ update_info }) => {
      this.#model.setFavor(update_info)
      notify()
    })
    netManager.addEventListener("role.role_others_s2c", this.#onProfile, this)
    controlMgr.addControl(this)
  }

  /** After a longer loss of the connection, the client logs in again. At the start, `FriendModel` requests the lists. */
  onLogin(): void {
    if (mainGame.enterGame) this.onReconnect()
  }

  /** Friendships may have begun or ended while the connection was lost, and players may have sent requests. */
  onReconnect(): void {
    for (const type of [FriendListType.FriendList, FriendListType.FriendRequest]) this.reqFriendList(type, 1)
  }

  reqDealFriend(type: FriendDealType, target_id: number): void {
    netManager.send("friend.friend_deal_c2s", { type, target_id })
  }

  /** Pages count from 1. */
  reqFriendList(type: FriendListType, page: number): void {
    const known = this.#model.GetListInfoByType(type)
    // Prevents requests for further pages until the reply arrives.
    if (known && page === 1) known.page = 0
    netManager.send("friend.friend_list_c2s", { type, page })
  }

  /** Requests the next page of friends and returns true, or returns false if there is none. Use it as `nextPage`. */
  reqMoreFriends(): boolean {
    const { page = 0, total_num = 0, friendList = [] } = this.#model.GetListInfoByType(FriendListType.FriendList) ?? {}
    if (!page || friendList.length >= total_num) return false
    if (page > total_num / FRIENDS_PER_PAGE) printLogErr(`friends: page ${page + 1} of ${total_num} friends`)
    else this.reqFriendList(FriendListType.FriendList, page + 1)
    return true
  }

  /** Answers friend requests. In each pair `k` is the role id and `v` the `FriendAnswer`. */
  reqComfirmFriend(deal_list: KV[]): void {
    netManager.send("friend.friend_req_deal_c2s", { deal_list })
  }

  reqGiveFriendGift(id: number): void {
    netManager.send("friend.friend_give_gift_c2s", { id })
  }

  reqGetFriendGift(id: number): void {
    netManager.send("friend.friend_claim_gift_c2s", { id })
  }

  /** Sends gifts to all friends and claims all gifts. */
  reqGiveGetFriendGift(): void {
    netManager.send("friend.friend_give_and_claim_gift_c2s", {})
  }

  reqRefreshRecommendList(): void {
    netManager.send("friend.friend_refresh_recommend_c2s", {})
  }

  reqFriendSearch(content: string): void {
    if (content) netManager.send("friend.friend_search_c2s", { content })
  }

  /**
   * Requests a profile and opens the player card. `source` is 1 if the farm, the stables or the prison requests it. If
   * `checkOtherType` is 1, the event `roleOthersCheck` is emitted instead of opening the card.
   */
  reqOtherRoleNotice(role_id: number | undefined, source = 0, checkOtherType = 0): void {
    if (!role_id) return
    if (checkOtherType === CHECK) this.#cards.delete(role_id)
    else this.#cards.add(role_id)
    netManager.send("role.role_others_c2s", { role_id: [role_id], source })
  }

  #onGifts(states: readonly KV[], rewards: Reward[] = []): void {
    this.#model.setGifts(states)
    if (rewards.length) uiMgr.openView("GoodsGetView", rewards)
    normalEvent.emit(FriendDefine.FriendInfoBack)
  }

  #onProfile(reply: Messages["role.role_others_s2c"]): void {
    const id = reply.other_role_info[0]?.role_id
    if (id && this.#cards.delete(id)) uiMgr.openView("RoleNoticeView", 1, reply)
    else normalEvent.emit(FriendDefine.roleOthersCheck, reply)
  }
}
