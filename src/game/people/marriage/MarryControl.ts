/*
 * Connects the client with the server for everything about couples: dating and divorce, rings,
 * friends' favor, wedding parties and the wedding hall. The constructor registers the listeners,
 * which mostly pass replies to one of two caches or emit an event. The `send_` methods return
 * nothing, so a caller learns the result from a cache or an event. After login and after a
 * reconnect, the party and ring state is requested again. In the hall, the enter reply fills the
 * players and the stage, and later broadcasts change the players.
 */
import type { Messages, RoleFigure } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { update } from "../../../base/update"
import type { Point } from "../../../base/V2"
import type { RequestName } from "../../../base/wire/Protocol"
import { FRIENDS_PER_PAGE } from "../../../config/contract/friends"
import { BreakUpReply, type MarryAnswer, type PartyAction } from "../../../config/contract/marriage"
import type { Meal } from "../../../config/contract/tracks"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { viewRequests } from "../../../core/viewRequests"
import { MarryEventDefine } from "./MarryDefine"

declare global {
  interface Singletons {
    MarryControl: MarryControl
  }
}

/** Sends requests about relationships, rings and weddings, and receives the replies. */
export class MarryControl implements Control {
  /**
   * Holds the running party, the hall with its players and boxes, the quiz and the album.
   * `#dialog` takes the replies about the partner, reservations, rings and friends.
   */
  readonly #party = ISN("MarryDataCache")
  readonly #dialog = ISN("MarryDialogDataCache")

  constructor() {
    const [party, dialog] = [this.#party, this.#dialog]
    // Bound because the method is called without its object below and would otherwise lose `this`.
    const listen = netManager.addEventListener.bind(netManager)
    listen("marry.marry_status_s2c", answer => dialog.UpdateMarryStatus(answer))
    listen("marry.marry_resp_s2c", answer => dialog.UpdateMarryResp(answer))
    // Only a finished break-up is announced. Any other code is ignored here, and the forced
    // divorce below works in the same way.
    listen("marry.marry_break_up_s2c", ({ code }) => {
      if (code === BreakUpReply.Done) normalEvent.emit(MarryEventDefine.MARRY_BREAK_UP)
    })
    listen("marry.marry_divorce_force_s2c", ({ code }) => {
      if (code === BreakUpReply.Done) normalEvent.emit(MarryEventDefine.MARRY_BREAK_UP_FORCE)
    })
    listen("marry.marry_party_reserve_list_s2c", answer => dialog.UpdateMarryPartyReserveList(answer))
    listen("marry.marry_party_reserve_s2c", answer => dialog.UpdateMarryPartyReserve(answer))
    listen("marry.marry_invite_friend_s2c", answer => dialog.UpdateInviteFriendInfo(answer))

    listen("marry.marry_ring_info_s2c", answer => dialog.UpdateRingInfo(answer))
    listen("marry.marry_ring_levup_s2c", answer => dialog.UpdateCurRingExp(answer))
    listen("marry.marry_ring_use_s2c", answer => dialog.UpdateCurRingUse(answer))
    listen("marry.marry_ring_use_skill_s2c", answer => dialog.UpdateCurRingUseSkill(answer))

    listen("marry.favor_friend_info_s2c", answer => dialog.UpdateFavorFriendInfo(answer))
    listen("marry.favor_give_flower_s2c", answer => dialog.UpdateFavorSingleFriendInfo(answer))
    // The cache is updated before the event, so that a handler that reads the cache finds the new
    // data. The flower purchase below keeps the same order.
    listen("marry.favor_reward_info_s2c", answer => {
      dialog.UpdateFavorRewardSingleFriendInfo(answer)
      normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_DETAIL_UPDATE, answer)
    })
    listen("marry.favor_buy_flower_s2c", answer => {
      dialog.UpdateFlowerBuyCount(answer)
      normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_BUY_FLOWER)
    })
    // Isn't stored in a cache. The answer exists only in the event, so a view has to listen before
    // it sends the request.
    listen("marry.marry_mark_info_s2c", answer =>
      normalEvent.emit(MarryEventDefine.MARRY_FAVOR_MARK_INFO_UPDATE, answer),
    )
    listen("marry.favor_friend_lv_s2c", answer => normalEvent.emit(MarryEventDefine.MARRY_FAVOR_FRIEND_LV_BACK, answer))

    listen("marry.marry_party_info_s2c", answer => party.SetMarryStateInfo(answer))
    listen("marry.marry_party_stage_s2c", answer => party.UpdateMarryStageInfo(answer))
    listen("marry.marry_party_figure_s2c", answer => party.SetPartyFigure(answer))
    listen("marry.marry_party_main_question_s2c", answer => party.SetQuestion(answer))
    listen("marry.marry_party_main_answer_s2c", answer => party.UpdateQuestion(answer))
    listen("marry.marry_party_action_s2c", answer => party.UpdateStageTimesInfo(answer))
    // Passed on as an event without being stored, whereas the reply above changes the stored
    // counts of cheers and fireworks.
    listen("marry.marry_party_action_all_s2c", action =>
      normalEvent.emit(MarryEventDefine.MARRY_OPERATE_CHANGE, action),
    )
    listen("marry.marry_party_fire_val_s2c", answer => party.UpdateFireValue(answer))
    listen("marry.marry_photo_album_s2c", answer => party.SetPhotoData(answer))
    // A code of 0 means success; with any other code no message is shown here.
    listen("marry.marry_party_photo_s2c", ({ code }) => {
      if (!code) ISN("MessageView").showBoxTip({ tip: GetLanguage(Texts.YourPhotoIsInTheAlbum), btnCnt: 1 })
    })

    listen("marry.marry_scene_status_s2c", answer => normalEvent.emit(MarryEventDefine.MARRY_IS_CAN_ENTER, answer))
    // These handlers are methods that use `this`, so the object is passed along as the third
    // argument.
    listen("marry.marry_scene_enter_s2c", this.on_marry_scene_enter_s2c, this)
    // The hall closes on the server's reply, not when the request to leave is sent.
    listen("marry.marry_scene_exit_s2c", () => uiMgr.close("MarryMapSceneView"))
    listen("marry.marry_scene_broadcast_s2c", this.on_marry_scene_broadcast_s2c, this)
    listen("marry.marry_scene_box_info_s2c", this.on_marry_scene_box_info_s2c, this)
    // `delete` returns true only if the box was still in the map. A repeated reply for the same
    // box therefore emits nothing.
    listen("marry.marry_scene_box_open_s2c", ({ n }) => {
      if (party.boxMap.delete(n)) normalEvent.emit(MarryEventDefine.MARRY_BOX_SHOW)
    })
    // Comes last, so that the listeners are in place before this control can be told about a login
    // and send its first requests.
    controlMgr.addControl(this)
  }

  onLogin(): void {
    this.onReconnect()
  }

  /**
   * The replies replace the stored state, which may be out of date after a break in the
   * connection. Nothing else is requested here, so other data is loaded by whoever needs it.
   */
  onReconnect(): void {
    this.send_marry_party_info_c2s()
    this.send_marry_ring_info_c2s()
  }

  // The partner

  send_marry_status_c2s(): void {
    send("marry.marry_status_c2s", {})
  }

  /** Answers a date request or a proposal. */
  send_marry_resp_c2s(target_id: number, resp: MarryAnswer): void {
    send("marry.marry_resp_c2s", { target_id, resp })
  }

  send_marry_break_up_c2s(): void {
    send("marry.marry_break_up_c2s", {})
  }

  send_marry_divorce_force_c2s(): void {
    send("marry.marry_divorce_force_c2s", {})
  }

  /** Answers the partner's request for a divorce. */
  send_marry_divorce_resp_c2s(choose: MarryAnswer): void {
    send("marry.marry_divorce_resp_c2s", { choose })
  }

  send_marry_cancel_divorce_c2s(): void {
    // Calls `netManager` directly and so doesn't set the envelope flag that the local `send`
    // passes. A few other requests here do the same, such as `send_marry_direct_c2s`; don't swap
    // the two ways when editing.
    netManager.send("marry.marry_cancel_divorce_c2s", {})
  }

  /** Marries without a party. */
  send_marry_direct_c2s(): void {
    netManager.send("marry.marry_direct_c2s", {})
  }

  send_marry_party_reserve_list_c2s(): void {
    send("marry.marry_party_reserve_list_c2s", {})
  }

  send_marry_party_reserve_c2s(cfg_id: number): void {
    send("marry.marry_party_reserve_c2s", { cfg_id })
  }

  send_marry_cancel_wedding_c2s(): void {
    netManager.send("marry.marry_cancel_wedding_c2s", {})
  }

  // The ring

  send_marry_ring_info_c2s(): void {
    netManager.send("marry.marry_ring_info_c2s", {})
  }

  send_marry_ring_levup_c2s(type: Meal): void {
    send("marry.marry_ring_levup_c2s", { type })
  }

  send_marry_ring_use_c2s(use: number): void {
    send("marry.marry_ring_use_c2s", { use })
  }

  send_marry_ring_use_skill_c2s(use: number): void {
    send("marry.marry_ring_use_skill_c2s", { use })
  }

  // Friends

  /** Requests a page of friends, counted from 1. Page 1 reloads the list. */
  send_favor_friend_info_c2s(page: number): void {
    // `requestNextFriends` reads its page through the same getter and returns false while the page
    // is 0.
    const loaded = this.#dialog.GetFavorFriendInfo()
    // Request no further page before the first one has arrived.
    if (loaded && page === 1) loaded.page = 0
    send("marry.favor_friend_info_c2s", { page })
  }

  /** Requests the next page of friends. Returns false if there is none. For the `nextPage` of a list. */
  requestNextFriends(): boolean {
    // The defaults cover the time before the first reply: the page is then 0 and the next line
    // returns false.
    const { page = 0, total_num = 0, friend_list = [] } = this.#dialog.GetFavorFriendInfo() ?? {}
    // Ends the paging once the list is complete, for example with 45 friends loaded of 45.
    if (!page || friend_list.length >= total_num) return false
    // Guards against asking without end when the list stays shorter than the announced total. If a
    // page held 20 friends and the total were 45, page 3 would exceed 45 / 20 = 2.25, so an error
    // would be logged instead of requesting page 4.
    if (page > total_num / FRIENDS_PER_PAGE) printLogErr(`favor: page ${page + 1} of ${total_num} friends`)
    else this.send_favor_friend_info_c2s(page + 1)
    return true
  }

  send_favor_give_flower_c2s(friend_id: number, flower_id: number, num: number): void {
    send("marry.favor_give_flower_c2s", { friend_id, flower_id, num })
  }

  send_favor_reward_info_c2s(friend_id: number): void {
    send("marry.favor_reward_info_c2s", { friend_id })
  }

  send_favor_reward_fetch_c2s(friend_id: number, favor_lv: number): void {
    send("marry.favor_reward_fetch_c2s", { friend_id, favor_lv })
  }

  send_favor_buy_flower_c2s(buy_count: number): void {
    send("marry.favor_buy_flower_c2s", { buy_count })
  }

  /** The reply is emitted as `MARRY_FAVOR_FRIEND_LV_BACK`. */
  send_favor_friend_lv_c2s(role_id: number): void {
    send("marry.favor_friend_lv_c2s", { role_id })
  }

  send_marry_mark_info_c2s(): void {
    send("marry.marry_mark_info_c2s", {})
  }

  // The party

  send_marry_party_info_c2s(): void {
    send("marry.marry_party_info_c2s", {})
  }

  /** Sets the player's look at parties. Without `figure` it requests the current one. */
  send_marry_party_figure_c2s(figure?: RoleFigure): void {
    send("marry.marry_party_figure_c2s", { figure })
  }

  send_marry_invite_friend_c2s(): void {
    netManager.send("marry.marry_invite_friend_c2s", {})
  }

  /** Answers an invitation. */
  send_marry_party_resp_invite_c2s(target_id: number, resp: MarryAnswer): void {
    send("marry.marry_party_resp_invite_c2s", { target_id, resp })
  }

  send_marry_party_stage_c2s(): void {
    send("marry.marry_party_stage_c2s", {})
  }

  send_marry_party_main_question_c2s(): void {
    send("marry.marry_party_main_question_c2s", {})
  }

  /** Answers count from 1. */
  send_marry_party_main_answer_c2s(answer: number): void {
    send("marry.marry_party_main_answer_c2s", { answer })
  }

  /** With `is_buy` 1 it buys fireworks. */
  send_marry_party_action_c2s(action: PartyAction, is_buy?: number, num?: number): void {
    // The reply goes to `UpdateStageTimesInfo`, which stores its `num` as the number of cheers or,
    // for any other action, of fireworks.
    send("marry.marry_party_action_c2s", { action, is_buy, num })
  }

  /** Requests a page of the album, counted from 1. 0: the page of the player's own wedding. */
  send_marry_photo_album_c2s(page: number): void {
    send("marry.marry_photo_album_c2s", { page })
    // Repeats the name and page of the request above, so a change to one of the two lines has to
    // be made in the other as well.
    viewRequests.replace({ name: "marry.marry_photo_album_c2s", body: { page }, json: true })
  }

  send_marry_party_photo_c2s(wedding_id: number, photo: string, word: string): void {
    send("marry.marry_party_photo_c2s", { wedding_id, photo, word })
  }

  // The hall

  send_marry_scene_status_c2s(): void {
    send("marry.marry_scene_status_c2s", {})
  }

  send_marry_scene_enter_c2s(pos: Point, isBreak: number): void {
    // The caller's `pos` is rounded too, because `floor` changes it in place. The parameter is
    // called `isBreak` since `break` is a reserved word.
    send("marry.marry_scene_enter_c2s", { pos: floor(pos), break: isBreak })
  }

  send_marry_scene_exit_c2s(): void {
    send("marry.marry_scene_exit_c2s", {})
  }

  /** Rounds the points down in place. */
  send_marry_scene_move_c2s(points: Point[]): void {
    // `map` builds a new array, but its elements are the caller's own points.
    send("marry.marry_scene_move_c2s", { pos_list: points.map(floor) })
  }

  /**
   * Accepts undefined so that a caller can pass the result of a lookup directly; nothing is sent
   * then. The `round` was copied onto the box when the box list arrived.
   */
  send_marry_scene_box_open_c2s(box: { n: number; round: number } | undefined): void {
    if (box) send("marry.marry_scene_box_open_c2s", { n: box.n, round: box.round })
  }

  /**
   * Also called by `SetFakeMarryStageInfo` with a made-up answer, so it must not rely on a real
   * wedding: the id and stage can be 0. The roster is filled first because `SetMarryStageInfo`
   * already emits an event, and its handlers should find the players in place.
   */
  on_marry_scene_enter_s2c(answer: Messages["marry.marry_scene_enter_s2c"]): void {
    this.#party.roster.fill(answer.member_list)
    this.#party.SetMarryStageInfo(answer)
    normalEvent.emit(MarryEventDefine.MARRY_SCENE_ENTER)
  }

  on_marry_scene_broadcast_s2c({ type, action_member, pos_list }: Messages["marry.marry_scene_broadcast_s2c"]): void {
    const own = ISN("RoleDataCache").GetRoleId()
    // One message can name several players. They all get the same type and the same list of
    // positions.
    for (const member of action_member) this.#party.roster.applyUpdate(type, member, pos_list, own)
  }

  on_marry_scene_box_info_s2c(info: Messages["marry.marry_scene_box_info_s2c"]): void {
    const party = this.#party
    // The message carries the whole set of boxes, so old ones are dropped first. Otherwise boxes
    // of an earlier round would remain.
    party.boxMap.clear()
    // The round comes once per message and is written onto each box, since opening a box has to
    // send both. In round 2, box 5 is stored under the key 5 with `round` 2.
    for (const box of info.box_list) party.boxMap.set(box.n, update(box, { round: info.round }))
    party.boxInfo = info
    normalEvent.emit(MarryEventDefine.MARRY_BOX_SHOW)
  }
}

/** Sends a request in an envelope message, without the fields that aren't set. */
function send<K extends RequestName>(name: K, body: Partial<Messages[K]>): void {
  // The cast hides missing fields from the type check, so each caller has to make sure that it
  // passes what the request needs. The `true` asks for the envelope.
  netManager.send(name, body as Messages[K], true)
}

/** Rounds a point down. Changes the caller's point as well, so that the hero moves to the position that was sent. */
function floor<P extends Point>(point: P): P {
  // Rounds towards negative infinity: 12.9 becomes 12 and -0.5 becomes -1. Further fields, such as
  // a `z`, stay untouched.
  point.x = Math.floor(point.x)
  point.y = Math.floor(point.y)
  return point
}
