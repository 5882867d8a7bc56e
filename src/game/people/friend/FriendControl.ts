import type { KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLog, printLogErr } from "../../../base/log"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { tip } from "../../../ui/text/tip"
import { FriendDealType, FriendDefine, FriendListType } from "./FriendDefine"
import { FriendModel } from "./FriendModel"

declare global {
  interface Singletons {
    FriendControl: FriendControl
  }
}

const PAGE = 10

/** What the answer to a request for a profile is wanted for. */
enum Profile {
  Card = 0,
  Check = 1,
}

/** Speaks with the server about friends, and asks for other players' profiles. */
export class FriendControl implements Control {
  readonly #model = IS(FriendModel)
  /** Whose card was asked for by a tap. */
  readonly #cards = new Set<number>()

  constructor() {
    const back = () => normalEvent.emit(FriendDefine.FriendInfoBack)
    netManager.addEventListener("friend.friend_deal_s2c", message => {
      this.#model.dealt(message)
      back()
      // The card on which it was asked has closed.
      if (message.type === FriendDealType.AddFriend)
        tip(this.#model.IsFriend(message.target_id) ? Texts.FriendsNow : Texts.FriendshipAsked)
    })
    netManager.addEventListener("friend.friend_list_s2c", message => {
      this.#model.addPage(message)
      back()
      if (message.type === FriendListType.FriendList && !this.#model.knowsAllFriends) this.reqMoreFriends()
    })
    netManager.addEventListener("friend.friend_update_s2c", message => {
      this.#model.change(message)
      back()
      for (const row of message.friend_list) normalEvent.emit(FriendDefine.RelationChange, row)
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
      back()
    })
    netManager.addEventListener("friend.friend_gift_num_s2c", ({ num }) => this.#model.setGiftNum(num))
    netManager.addEventListener("friend.friend_search_s2c", ({ role_list }) => {
      this.#model.setFound(role_list)
      back()
    })
    netManager.addEventListener("marry.favor_give_flower_s2c", ({ update_info }) => {
      this.#model.setFavor(update_info)
      back()
    })
    netManager.addEventListener("role.role_others_s2c", this.#onProfile, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {}

  /** Requests may have been dealt with, or have come. */
  onReconnect(): void {
    this.reqFriendList(FriendListType.FriendRequest, 1)
  }

  clear(): void {
    printLog("FriendControl")
  }

  reqDealFriend(type: FriendDealType, target_id: number): void {
    netManager.send("friend.friend_deal_c2s", { type, target_id })
  }

  /** Pages count from 1. */
  reqFriendList(type: FriendListType, page: number): void {
    const known = this.#model.GetListInfoByType(type)
    // What comes next is known again with the answer.
    if (known && page === 1) known.page = 0
    netManager.send("friend.friend_list_c2s", { type, page })
  }

  /** The next page of the player's friends, if there is one: for the `nextPage` of a list. */
  reqMoreFriends(): boolean {
    const { page = 0, total_num = 0, friendList = [] } = this.#model.GetListInfoByType(FriendListType.FriendList) ?? {}
    if (!page || friendList.length >= total_num) return false
    if (page > total_num / PAGE) printLogErr(`friends: page ${page + 1} of ${total_num} friends`)
    else this.reqFriendList(FriendListType.FriendList, page + 1)
    return true
  }

  /** Answers requests: by role, 2 accepts and 1 refuses. */
  reqComfirmFriend(deal_list: KV[]): void {
    netManager.send("friend.friend_req_deal_c2s", { deal_list })
  }

  reqGiveFriendGift(id: number): void {
    netManager.send("friend.friend_give_gift_c2s", { id })
  }

  reqGetFriendGift(id: number): void {
    netManager.send("friend.friend_claim_gift_c2s", { id })
  }

  /** Gives to all friends and takes from all. */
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
   * Opens another player's card. `source` tells the server from where: 1 is the farm, the car park and the prison. With
   * `checkOtherType` 1 the profile only comes as the event `roleOthersCheck`.
   */
  reqOtherRoleNotice(role_id: number | undefined, source = 0, checkOtherType = 0): void {
    if (!role_id) return
    this.#model.checkOtherType = checkOtherType
    if (checkOtherType !== Profile.Check) this.#cards.add(role_id)
    netManager.send("role.role_others_c2s", { role_id: [role_id], source })
  }

  #onGifts(states: readonly KV[], rewards: Messages["friend.friend_claim_gift_s2c"]["reward_list"] = []): void {
    this.#model.setGifts(states)
    if (rewards.length) uiMgr.openView("GoodsGetView", rewards)
    normalEvent.emit(FriendDefine.FriendInfoBack)
  }

  #onProfile(reply: Messages["role.role_others_s2c"]): void {
    if (this.#cards.delete(reply.other_role_info[0]?.role_id ?? 0)) uiMgr.openView("RoleNoticeView", 1, reply)
    else normalEvent.emit(FriendDefine.roleOthersCheck, reply)
  }
}
