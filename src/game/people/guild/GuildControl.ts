/*
 * Connects the guild messages of the server with the client's guild state. The `send_` methods
 * only send a request; the reply arrives later at a listener set in the constructor, which usually
 * writes to `GuildDataCache` and then emits an event or opens or closes a view. Some cache methods
 * emit the event themselves, so their callers here don't. The control itself remembers just what
 * the cache doesn't hold: the away value and which replies are still awaited. Changes of the
 * player's guild id also end up here and lead to loading the guild or clearing it.
 */
import type { GuildFlagPart, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import type { Point } from "../../../base/V2"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../config/contract/character"
import { ItemIdDefine } from "../../../config/contract/goods"
import { AWAY } from "../../../config/contract/grounds"
import {
  type ApplyAnswer,
  GuildRank,
  type GuildSearch,
  type GuildSetting,
  type HelpList,
  type HelpType,
} from "../../../config/contract/guild"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { tip } from "../../../ui/text/tip"
import type { ViewName } from "../../../ui/view/enterViews"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { GuildEventDefine } from "./GuildDefine"

declare global {
  interface Singletons {
    GuildControl: GuildControl
  }
}

/** Views that close when the player leaves the guild. */
const memberViews: readonly ViewName[] = [
  "GuildView",
  "GuildMemberListView",
  "GuildMemberView",
  "GuildApplyView",
  "GuildLimitTipsView",
  "GuildSettingTipsView",
  "GuildRenameView",
  "GuildNoticeView",
  "GuildPinEditView",
  "GuildDonateView",
  "GuildHelpView",
  "GuildLogView",
  "GuildStoreView",
  "SingleEnterView",
  "SingleBoxView",
  "MultiEnterView",
  "MultiWaitView",
  "GvGRoadInfoView",
  "GvGRoadEnemyView",
  "GvGRoadExchangeView",
  "GvGFightInfoView",
  "GvGReportView",
  "GvGNoticeView",
  "GvGNoticeEditView",
  "GvGPlanView",
]

/** Sends requests about guilds and handles the replies. The numbers in the function names are those of the messages. */
export class GuildControl implements Control {
  /**
   * Held as long as the control exists, so the cache has to be emptied in place, as `QuitGuild`
   * does, and not exchanged for a new object.
   */
  readonly #data = ISN("GuildDataCache")
  /** The last value of `break` sent to the server. A reconnect sends it again. */
  #isAway = AWAY
  /** Id of the other guild whose card was requested; 0 for none. */
  #requestedCard = 0
  /** Whether damage ranks were requested and haven't arrived yet. */
  #hasRequestedRanks = false

  /**
   * Methods are passed unbound, so they need `this` as the third argument; without it, their
   * access to private fields such as `#data` would throw. The arrow functions keep `this` by
   * themselves.
   */
  constructor() {
    netManager.addEventListener("guild.guild_info_s2c", this.update_29_1, this)
    netManager.addEventListener("guild.guild_create_s2c", this.update_29_2, this)
    netManager.addEventListener("guild.guild_search_s2c", reply => this.#data.SetGuildList(reply))
    netManager.addEventListener("guild.guild_join_s2c", this.update_29_4, this)
    netManager.addEventListener("guild.guild_apply_s2c", this.update_29_7, this)
    netManager.addEventListener("guild.guild_approve_s2c", this.update_29_8, this)
    netManager.addEventListener("guild.guild_kick_out_s2c", this.update_29_9, this)
    netManager.addEventListener("guild.guild_quit_s2c", this.update_29_11, this)
    // Stores nothing: a new career reaches the cache with the member data, for example through
    // `guild_members_change_s2c`.
    netManager.addEventListener("guild.guild_change_career_s2c", () => uiMgr.close("GuildMemberView"))
    netManager.addEventListener("guild.guild_info_update_s2c", changes => this.#data.UpdateGuildInfoAdd(changes))
    netManager.addEventListener("guild.guild_members_change_s2c", this.update_29_15, this)
    // The reply isn't cached. It travels with the event, so a view has to be listening when it
    // arrives.
    netManager.addEventListener("guild.guild_members_info_s2c", reply =>
      normalEvent.emit(GuildEventDefine.GUILD_MEMBER_INFO, reply),
    )
    netManager.addEventListener("guild.guild_donate_s2c", this.update_29_17, this)
    netManager.addEventListener("guild.guild_apply_list_s2c", this.update_29_18, this)
    netManager.addEventListener("guild.guild_resource_change_s2c", this.update_29_19, this)
    netManager.addEventListener("guild.guild_rank_info_s2c", this.update_29_20, this)
    netManager.addEventListener("guild.guild_rank_my_info_s2c", reply => uiMgr.openView("SingleEnterView", reply))
    netManager.addEventListener("guild.guild_question_s2c", this.update_29_22, this)
    netManager.addEventListener("guild.guild_question_rank_s2c", this.update_29_23, this)
    netManager.addEventListener("guild.guild_area_enter_s2c", ({ member_list }) => this.#data.grounds.fill(member_list))
    netManager.addEventListener("guild.guild_area_broadcast_s2c", this.update_29_27, this)
    netManager.addEventListener("guild.guild_help_info_s2c", this.update_29_28, this)
    netManager.addEventListener("guild.guild_help_ask_s2c", () => tip(Texts.GuildAskedForHelp))
    netManager.addEventListener("guild.guild_help_s2c", this.update_29_30, this)
    netManager.addEventListener("guild.guild_help_change_s2c", this.update_29_31, this)
    netManager.addEventListener("guild.guild_help_status_s2c", this.update_29_32, this)
    netManager.addEventListener("guild.guild_dice_start_s2c", this.update_29_33, this)
    netManager.addEventListener("guild.guild_dice_point_s2c", this.update_29_34, this)
    netManager.addEventListener("guild.guild_treasure_info_s2c", this.update_29_35, this)
    netManager.addEventListener("guild.guild_treasure_open_s2c", this.update_29_36, this)
    netManager.addEventListener("guild.guild_schedule_s2c", this.update_29_37, this)
    netManager.addEventListener("guild.guild_log_s2c", reply => this.#data.UpdateGuildLog(reply))
    normalEvent.on(RoleEventDefine.ROLE_INFO_INIT, this.#onGuildId, this)
    normalEvent.on(RoleEventDefine.ROLE_INFO_UPDATE, changed => {
      // Tests for the key and not for its value, because a change to 0 means that the player has
      // lost the guild and must be handled too.
      if (PlayerAttr.ROLE_ATTR_GUILD_ID in changed) this.#onGuildId()
    })
    // Comes last, so the listeners are in place before `controlMgr` knows the control.
    controlMgr.addControl(this)
  }

  onLogin(): void {
    // Goes through `send_29_24` so that `#isAway` is reset as well, and a later reconnect doesn't
    // repeat a value from before the login.
    this.send_29_24(this.#data.enterPos, AWAY)
  }

  onReconnect(): void {
    // Repeats the last reported state: a player who was on the grounds enters them again at the
    // current `enterPos`, and one who had left stays away.
    if (ISN("RoleDataCache").HasGuild()) this.send_29_24(this.#data.enterPos, this.#isAway)
  }

  // Guilds and their members

  /** Requests a guild. The reply for another guild opens its card. */
  send_29_1(guild_id: number): void {
    // Only the latest card is awaited. After requests for guilds 7 and 9, the reply for 7 is
    // dropped and the one for 9 opens the card. A request for the player's own guild leaves the
    // awaited card as it is.
    if (guild_id !== ISN("RoleDataCache").GetGuildId()) this.#requestedCard = guild_id
    netManager.send("guild.guild_info_c2s", { guild_id })
  }

  /**
   * Sorts replies by guild id: the player's own guild goes to the cache, the awaited one opens as
   * a card, and others are ignored. That includes the player's new guild as long as
   * `RoleDataCache` doesn't have its id; `#onGuildId` requests it again then.
   */
  update_29_1({ guild_info }: Messages["guild.guild_info_s2c"]): void {
    if (guild_info.guild_id === ISN("RoleDataCache").GetGuildId()) this.#data.UpdateGuildInfo(guild_info)
    else if (guild_info.guild_id === this.#requestedCard) {
      // Reset first, so that a second reply for the same guild doesn't open the card again.
      this.#requestedCard = 0
      uiMgr.openView("GuildInfoView", guild_info)
    }
  }

  send_29_2(name: string): void {
    netManager.send("guild.guild_create_c2s", { name })
  }

  update_29_2({ code, guild_info }: Messages["guild.guild_create_s2c"]): void {
    // A code of 0 means success. With another code the window stays open, so the player can try
    // again.
    if (!code) {
      tip(Texts.GuildFounded)
      uiMgr.close("GuildCreateView")
    }
    if (guild_info) this.#data.UpdateGuildInfo(guild_info)
  }

  /** Pages count from 1. */
  send_29_3(type: GuildSearch, search_key = "", page = 1): void {
    netManager.send("guild.guild_search_c2s", { type, search_key, page })
  }

  send_29_4(guild_id: number): void {
    netManager.send("guild.guild_join_c2s", { guild_id })
  }

  update_29_4({ guild_id }: Messages["guild.guild_join_s2c"]): void {
    // The reply to a join request is recorded as an application, not as membership. Membership
    // shows when the player's guild id changes, which calls `#onGuildId`. The ids form a set, so a
    // repeated reply adds nothing.
    this.#data.self_apply_list.add(guild_id)
    normalEvent.emit(GuildEventDefine.GUILD_SELF_APPLY_UPDATE)
  }

  /** Joins any guild that accepts applicants automatically. */
  send_29_5(): void {
    netManager.send("guild.guild_quick_join_c2s", {})
  }

  /** Changes a setting. `v`, `s` and `l` are its value as a number, text or flag. */
  send_29_6(k: GuildSetting, v = 0, s = "", l: GuildFlagPart[] = []): void {
    // The values are taken by position, so a text needs a number before it, as in `send_29_6(k, 0,
    // text)`. All three go out in the message, with the defaults for those left out.
    netManager.send("guild.guild_setting_c2s", { k, v, s, l })
  }

  send_29_7(guild_id: number): void {
    netManager.send("guild.guild_apply_c2s", { guild_id })
  }

  update_29_7({ apply_list }: Messages["guild.guild_apply_s2c"]): void {
    // Replaces the whole list. `update_29_8` later removes answered applicants from this same
    // array.
    this.#data.apply_list = apply_list
    this.#onApplicants()
  }

  send_29_8(apply_uid: number, type: ApplyAnswer): void {
    netManager.send("guild.guild_approve_c2s", { apply_uid, type })
  }

  update_29_8({ apply_uid }: Messages["guild.guild_approve_s2c"]): void {
    const { apply_list } = this.#data
    const answered = apply_list.findIndex(applicant => applicant.apply_uid === apply_uid)
    // The check is needed because `findIndex` returns −1 for an unknown applicant, and `splice(-1,
    // 1)` would remove the last one in the list. The applicant can be gone already if a new list
    // came in before this reply.
    if (answered >= 0) apply_list.splice(answered, 1)
    this.#onApplicants()
  }

  send_29_9(role_id: number): void {
    netManager.send("guild.guild_kick_out_c2s", { role_id })
  }

  update_29_9({ role_id }: Messages["guild.guild_kick_out_s2c"]): void {
    // Deleting is harmless if a member change has already removed this player.
    this.#data.memberList.delete(role_id)
    normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
    uiMgr.close("GuildMemberView")
  }

  send_29_11(): void {
    netManager.send("guild.guild_quit_c2s", {})
  }

  /**
   * Clears everything that belongs to the guild. It runs for the reply to leaving and also from
   * `#onGuildId` whenever the player has no guild, so it must bear being called repeatedly and by
   * players who never had one. In those cases the stored id is 0 and no message is shown.
   */
  update_29_11(): void {
    // Read before `QuitGuild`, which puts an empty guild in place of this one; afterwards the id
    // would be 0 and the name lost.
    const { guild_id, name } = this.#data.guildInfo
    this.#data.QuitGuild()
    // Other stores use the same purchase window.
    if (uiMgr.getOpenView("GuildStoreView")) uiMgr.close("MallTipsView")
    // Has to follow the check above, since this loop closes `GuildStoreView` too.
    for (const view of memberViews) uiMgr.close(view)
    if (guild_id) tip(Texts.NoLongerInGuild, StringUtil.asRichText(name))
  }

  send_29_12(): void {
    netManager.send("guild.guild_dissolve_c2s", {})
  }

  send_29_13(role_id: number, career: number): void {
    netManager.send("guild.guild_change_career_c2s", { role_id, career })
  }

  update_29_15(changes: Messages["guild.guild_members_change_s2c"]): void {
    this.#data.UpdateMemberInfo(changes)
  }

  send_29_16(guild_id: number): void {
    netManager.send("guild.guild_members_info_c2s", { guild_id })
  }

  send_29_17(): void {
    netManager.send("guild.guild_donate_c2s", {})
  }

  update_29_17({ donate_sum, donate_week, donate_count }: Messages["guild.guild_donate_s2c"]): void {
    tip(Texts.DonationThanks)
    // `memberInfo` is normally the same object as the player's entry in `memberList`, so the
    // member list gets the new sums as well.
    update(this.#data.memberInfo, { donate_sum, donate_week, donate_count })
    normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
    // With three entries in `guild_donate_cost`, the first and second donation of the day refresh
    // the button, and the third closes the window.
    if (donate_count >= ConfigGlobal.guild_donate_cost.length) uiMgr.close("GuildDonateView")
    else normalEvent.emit(GuildEventDefine.GUIDE_UPATE_DONATEBTN)
  }

  /** Requests the guilds that the player has applied to. */
  send_29_18(): void {
    netManager.send("guild.guild_apply_list_c2s", {})
  }

  update_29_18({ guild_ids }: Messages["guild.guild_apply_list_s2c"]): void {
    // Replaces the set, so applications that the server no longer lists disappear, whereas
    // `update_29_4` only adds to it.
    this.#data.self_apply_list = new Set(guild_ids)
    normalEvent.emit(GuildEventDefine.GUILD_SELF_APPLY_UPDATE)
  }

  update_29_19({ change_info }: Messages["guild.guild_resource_change_s2c"]): void {
    for (const { gtid, num } of change_info) {
      if (gtid !== ItemIdDefine.GuildExp) continue
      // `num` is the new total and not the amount gained, so it is assigned and not added.
      this.#data.guildInfo.exp = num
      normalEvent.emit(GuildEventDefine.GUILD_INFO_UPDATE)
    }
  }

  /** Requests a page of a damage rank list. The reply opens it. */
  send_29_20(rank_type: GuildRank, page: number, guild_id = 0): void {
    // One flag covers all rank requests: if two are sent before a reply arrives, the first reply
    // opens a view and clears the flag, and the second is ignored.
    this.#hasRequestedRanks = true
    netManager.send("guild.guild_rank_info_c2s", { rank_type, page, guild_id })
  }

  update_29_20(reply: Messages["guild.guild_rank_info_s2c"]): void {
    // After a lost connection, the request of an open reward window is sent again.
    if (!this.#hasRequestedRanks) return
    // Cleared before the guild is checked, so a reply that is turned down below also ends the
    // request.
    this.#hasRequestedRanks = false
    // The player may have left or changed the guild while the request was under way. The test for
    // 0 is needed because a player without a guild has no id either, and two zeros would count as
    // a match.
    if (!reply.guild_id || reply.guild_id !== ISN("RoleDataCache").GetGuildId()) return
    uiMgr.openView(reply.rank_type === GuildRank.Solo ? "SingleRankView" : "MultiRankView", reply)
  }

  /** Requests the player's own rank. The reply opens the den. */
  send_29_21(rank_type: GuildRank): void {
    netManager.send("guild.guild_rank_my_info_c2s", { rank_type })
  }

  // Quiz and dice

  send_29_22(): void {
    netManager.send("guild.guild_question_c2s", {})
  }

  update_29_22(question: Messages["guild.guild_question_s2c"]): void {
    this.#data.guildQuestion = question
    normalEvent.emit(GuildEventDefine.GUIDE_UPDATE_QUESTION)
  }

  update_29_23({ rank_list }: Messages["guild.guild_question_rank_s2c"]): void {
    // The ranks are kept inside the question, so without one there is no place for them. A later
    // question replaces the whole object, ranks included.
    if (!this.#data.guildQuestion) return
    this.#data.guildQuestion.rank_list = rank_list
    normalEvent.emit(GuildEventDefine.GUIDE_UPDATE_QUESTION_RANK)
  }

  send_29_33(): void {
    netManager.send("guild.guild_dice_start_c2s", {})
  }

  /** Ignores a round that began before the stored time: it is already known, or the player has thrown in it. */
  update_29_33({ countdown }: Messages["guild.guild_dice_start_s2c"]): void {
    // The start of the round is its end minus its length. With a length of 20, an end of 1020
    // gives 1000. The same message again is ignored, as 1000 is below the stored 1020, and so it
    // is after a throw at 1005. A round ending at 1100 starts at 1080 and is accepted.
    if (countdown - ConfigGlobal.quiz_dice_time <= this.#data.guildDiceTime) return
    this.#data.guildDiceTime = countdown
    normalEvent.emit(GuildEventDefine.GUILD_DICE_START_UPDATE)
  }

  send_29_34(): void {
    netManager.send("guild.guild_dice_point_c2s", {})
  }

  update_29_34(reply: Messages["guild.guild_dice_point_s2c"]): void {
    // Replaces the end of the round by the present moment. This is later than the round's start,
    // so `update_29_33` still ignores a repeated start message.
    this.#data.guildDiceTime = TimeUtil.serverTime
    normalEvent.emit(GuildEventDefine.GUILD_DICE_RESULT_UPDATE, reply)
  }

  // The grounds

  send_29_24(pos: Readonly<Point>, isAway: number): void {
    // Remembered for `onReconnect`, which has to send the same value again.
    this.#isAway = isAway
    netManager.send("guild.guild_area_enter_c2s", { pos: whole(pos), break: isAway })
  }

  send_29_25(): void {
    // Without this, a reconnect after leaving would report the player with the value from the last
    // visit.
    this.#isAway = AWAY
    netManager.send("guild.guild_area_exit_c2s", {})
  }

  send_29_26(path: readonly Readonly<Point>[]): void {
    netManager.send("guild.guild_area_move_c2s", { pos_list: path.map(whole) })
  }

  update_29_27({ type, action_member, pos_list }: Messages["guild.guild_area_broadcast_s2c"]): void {
    this.#data.grounds.applyUpdate(type, action_member, pos_list, ISN("RoleDataCache").GetRoleId())
  }

  update_29_35(info: Messages["guild.guild_treasure_info_s2c"]): void {
    const { round, box_list } = info
    // Each box gets a copy of the round, because `send_29_36` needs both numbers. In round 3, box
    // 5 is stored under key 5 with `round: 3`. The map is built anew, so boxes of an earlier round
    // don't remain.
    this.#data.boxMap = new Map(box_list.map(box => [box.n, { ...box, round }]))
    this.#data.boxInfo = info
    normalEvent.emit(GuildEventDefine.GUILD_BOX_SHOW)
  }

  send_29_36(box: { n: number; round: number } | undefined): void {
    // Accepts undefined so that a caller can pass the result of a lookup in `boxMap` directly; for
    // a box that is gone, nothing is sent.
    if (box) netManager.send("guild.guild_treasure_open_c2s", { n: box.n, round: box.round })
  }

  update_29_36({ n }: Messages["guild.guild_treasure_open_s2c"]): void {
    // `delete` returns false for a box that was already removed, so a repeated message causes no
    // redraw. `boxInfo` keeps its list as received; only `boxMap` loses the box.
    if (this.#data.boxMap.delete(n)) normalEvent.emit(GuildEventDefine.GUILD_BOX_SHOW)
  }

  // Help

  /** Fetches help requests. */
  send_29_28(type: HelpList): void {
    netManager.send("guild.guild_help_info_c2s", { type })
  }

  update_29_28(reply: Messages["guild.guild_help_info_s2c"]): void {
    // A reply of type `HelpList.Guild` replaces the stored requests, and other types are merged
    // into them by id.
    this.#data.UpdateGuildHelpList(reply)
  }

  send_29_29(type: HelpType, sub_type: number): void {
    netManager.send("guild.guild_help_ask_c2s", { type, sub_type })
  }

  /** Helps with one request, or with all requests if the id is 0. */
  send_29_30(help_id: number): void {
    netManager.send("guild.guild_help_c2s", { help_id })
  }

  update_29_30({ new_daily_count }: Messages["guild.guild_help_s2c"]): void {
    // The server sends the new total, so nothing is counted here. The requests themselves change
    // through `update_29_31`.
    this.#data.dailyHelpCount = new_daily_count
    this.#onHelp()
  }

  update_29_31({ update_list }: Messages["guild.guild_help_change_s2c"]): void {
    // Adds new requests and replaces known ones. Finished requests aren't removed here;
    // `openHelps` in the cache filters out those that are full or have ended.
    for (const help of update_list) this.#data.guildHelpList.set(help.id, help)
    this.#onHelp()
  }

  /** Fetches the state of the player's own help requests. */
  send_29_32(): void {
    netManager.send("guild.guild_help_status_c2s", {})
  }

  update_29_32({ status }: Messages["guild.guild_help_status_s2c"]): void {
    this.#data.myHelpState = status
    this.#onHelp()
  }

  // Schedule and log

  update_29_37({ schedules }: Messages["guild.guild_schedule_s2c"]): void {
    // Built anew from each message, so an activity that is missing from it is no longer in the
    // map.
    this.#data.act_list = new Map(schedules.map(({ k, v }) => [k, v]))
    normalEvent.emit(GuildEventDefine.GUILD_ACT_INFO_UPDATE)
  }

  /** Fetches the log entries after the given one. */
  send_29_38(guild_log_id: number): void {
    // Entries that arrive twice do no harm, since `UpdateGuildLog` skips the ids it already holds.
    netManager.send("guild.guild_log_c2s", { guild_log_id })
  }

  /**
   * Brings the cached guild in line with the player's guild id. After joining, the cache still has
   * id 0, so the guild is requested, and the reply is stored by `update_29_1`. `UpdateGuildInfo`
   * sets the guild before it informs `RoleDataCache`, so a role event raised by that finds equal
   * ids and sends no further request.
   */
  #onGuildId(): void {
    const id = ISN("RoleDataCache").GetGuildId()
    // The player may have lost the guild during a lost connection, or may be expelled.
    if (!id) this.update_29_11()
    // A guild that arrived before its id was ignored.
    else if (id !== this.#data.guildInfo.guild_id) this.send_29_1(id)
  }

  #onApplicants(): void {
    normalEvent.emit(GuildEventDefine.GUILD_APPLY_UPDATE)
  }

  #onHelp(): void {
    normalEvent.emit(GuildEventDefine.GUILD_HELP_UPDATE)
  }
}

/**
 * Rounds down, also below zero: 3.9 becomes 3 and −0.5 becomes −1. It returns a new point, so
 * `enterPos` and the caller's path keep their fractions.
 */
function whole({ x, y }: Readonly<Point>): Point {
  return { x: Math.floor(x), y: Math.floor(y) }
}
