/*
 * Carries three kinds of duels between the server and the game: arena, friendly and tournament.
 * Request methods send messages; replies go to the listeners set up in the constructor, which
 * store them in the data cache and emit events for the views. Fights take a longer way: the
 * request is handed to the fight control as a function, the combat reply goes to its `decide` with
 * a callback that reports the winner, and the server's result message then fills in the result.
 * Replays skip the report and only name the views to open afterwards.
 */
import type { Messages } from "../../../../build/generated/messages"
import { ChapterType, RecordSource } from "../../../battle/enums"
import { type Control, controlMgr } from "../../../core/controlMgr"
import type { Opening } from "../../../ui/view/enterViews"
import type { Decision, DuelResult } from "../../shared/fights/FightControl"
import { Ladder, PvpEventDefine } from "./PvpDefine"
import "./tournament/tournamentRed"
import { update } from "../../../base/update"

/**
 * Gives the name its type in the global table of singletons; it creates nothing at run time.
 */
declare global {
  interface Singletons {
    PvpControl: PvpControl
  }
}

/**
 * Each value tells the fight control which kind of duel a request or reply belongs to, so both
 * must use the same one.
 */
const { Arena, RoleSolo, CrossPvp } = ChapterType

/** The views that open after the replay of a record. Replays from cards in the chat open none. */
const recordViews: Readonly<Record<Ladder, readonly Opening[]>> = {
  [Ladder.Arena]: [["PvpMainView"], ["PvpRecordView"]],
  [Ladder.Tournament]: [["PvpMainView", Ladder.Tournament], ["PvpCompetitionRecordView"]],
}

/** Sends the requests of the arena, of friendly duels and of the cross-server tournament, and handles the replies. */
export class PvpControl implements Control {
  readonly #data = ISN("PvpDataCache")
  readonly #fights = ISN("FightControl")

  /**
   * Listeners that are methods get `this` as the third argument, as they are passed unbound. The
   * arrow functions need none. Arena and tournament share one result handler.
   */
  constructor() {
    netManager.addEventListener("arena.arena_info_s2c", this.on_arena_info_s2c, this)
    netManager.addEventListener("arena.arena_refresh_s2c", this.on_arena_refresh_s2c, this)
    netManager.addEventListener("arena.arena_rank_list_s2c", this.on_arena_rank_list_s2c, this)
    netManager.addEventListener("arena.arena_combat_s2c", this.on_arena_combat_s2c, this)
    netManager.addEventListener("arena.arena_result_s2c", this.#onResult, this)
    netManager.addEventListener("arena.arena_role_info_s2c", this.on_arena_role_info_s2c, this)
    netManager.addEventListener("arena.arena_history_s2c", this.on_arena_history_s2c, this)
    netManager.addEventListener("arena.arena_video_play_s2c", reply => this.#fights.replay(Arena, reply))
    netManager.addEventListener("arena.arena_buy_s2c", this.on_arena_buy_s2c, this)
    netManager.addEventListener("solo.solo_start_s2c", this.on_solo_start_s2c, this)
    netManager.addEventListener("solo.solo_result_s2c", this.on_solo_result_s2c, this)
    netManager.addEventListener("solo.solo_video_s2c", reply => this.#fights.replay(RoleSolo, reply))
    netManager.addEventListener("cross_pvp.cross_pvp_info_s2c", this.on_cross_pvp_info_s2c, this)
    netManager.addEventListener("cross_pvp.cross_pvp_combat_s2c", this.on_cross_pvp_combat_s2c, this)
    netManager.addEventListener("cross_pvp.cross_pvp_result_s2c", this.#onResult, this)
    netManager.addEventListener("cross_pvp.cross_pvp_history_s2c", this.on_cross_pvp_history_s2c, this)
    netManager.addEventListener("cross_pvp.cross_pvp_video_play_s2c", reply => this.#fights.replay(CrossPvp, reply))
    netManager.addEventListener("cross_pvp.cross_pvp_sign_up_s2c", this.on_cross_pvp_sign_up_s2c, this)
    netManager.addEventListener("cross_pvp.cross_pvp_rank_change_s2c", this.on_cross_pvp_rank_change_s2c, this)
    netManager.addEventListener("cross_pvp.cross_pvp_rank_info_s2c", this.on_cross_pvp_rank_info_s2c, this)
    controlMgr.addControl(this)
  }

  /**
   * The reply also sets off the request for the first ranking page if the list is still empty.
   */
  onLogin(): void {
    this.reqCrossPvpInfo()
  }

  // The arena

  reqArenaInfo(): void {
    netManager.send("arena.arena_info_c2s", {})
  }

  reqRankList(): void {
    netManager.send("arena.arena_rank_list_c2s", {})
  }

  reqArenaRefresh(): void {
    netManager.send("arena.arena_refresh_c2s", {})
  }

  reqRecordList(): void {
    netManager.send("arena.arena_history_c2s", {})
  }

  /** Opens the card of a player once the reply has arrived. */
  reqArenaRoleInfo(role_id: number): void {
    netManager.send("arena.arena_role_info_c2s", { role_id })
  }

  /**
   * The chapter type names the ladder whose tickets are bought. It comes back in the reply, which
   * sorts the count by it.
   */
  reqBuyTicket(chapter_type: ChapterType, buy_count: number): void {
    netManager.send("arena.arena_buy_c2s", { chapter_type, buy_count })
  }

  /**
   * The sending is wrapped in a function, so the fight control is the one that runs it.
   */
  reqArenaCombat(eid: number): void {
    this.#fights.request(Arena, () => netManager.send("arena.arena_combat_c2s", { eid }))
  }

  /**
   * Any source that is not falsy, such as a shared card, gives an empty list, so no view opens
   * after the replay.
   */
  reqRecordInfo(vid: number, source = RecordSource.default): void {
    const send = () => netManager.send("arena.arena_video_play_c2s", { vid, source })
    this.#fights.requestReplay(Arena, send, source ? [] : recordViews[Ladder.Arena])
  }

  on_arena_info_s2c(reply: Messages["arena.arena_info_s2c"]): void {
    this.#data.enemyList = reply.enemy_list
    this.#data.buy_times = reply.buy_times
    // A refresh emits the same event with its own reply, so listeners must cope with both shapes.
    normalEvent.emit(PvpEventDefine.PVP_INFO, reply)
  }

  on_arena_refresh_s2c(reply: Messages["arena.arena_refresh_s2c"]): void {
    // A code other than 0 leaves the old opponents in place and emits nothing.
    if (reply.code) return
    this.#data.enemyList = reply.enemy_list
    normalEvent.emit(PvpEventDefine.PVP_INFO, reply)
  }

  on_arena_rank_list_s2c(reply: Messages["arena.arena_rank_list_s2c"]): void {
    this.#data.rankList = reply
    normalEvent.emit(PvpEventDefine.PVP_RANK_LIST, reply)
  }

  on_arena_role_info_s2c(reply: Messages["arena.arena_role_info_s2c"]): void {
    uiMgr.openView("RoleNoticeView", 2, reply)
  }

  on_arena_history_s2c({ history_list }: Messages["arena.arena_history_s2c"]): void {
    this.#data.recordList = history_list
    normalEvent.emit(PvpEventDefine.PVP_RECORD_LIST)
  }

  /**
   * The two counters are kept apart. The event goes out for any chapter type, even one that
   * changes neither.
   */
  on_arena_buy_s2c({ chapter_type, buy_times }: Messages["arena.arena_buy_s2c"]): void {
    if (chapter_type === Arena) this.#data.buy_times = buy_times
    else if (chapter_type === CrossPvp) this.#data.buy_times_cross = buy_times
    normalEvent.emit(PvpEventDefine.PVP_BUY_TIME)
  }

  on_arena_combat_s2c(reply: Messages["arena.arena_combat_s2c"]): void {
    // Kept for the report, so that the server can match the winner to this fight.
    const { vid } = reply
    // The decision calls it `winner`, the message `wid`.
    const report = ({ winner: wid }: Decision) => netManager.send("arena.arena_result_c2s", { vid, wid })
    // After each duel the server offers other opponents.
    if (this.#fights.decide(Arena, reply, report)) this.#data.enemyList = []
  }

  /** Handles the result of a fight in the arena or in the tournament. */
  #onResult(reply: Messages["arena.arena_result_s2c"]): void {
    // Assigned as a whole, while friendly duels go through `setResult` with fewer fields.
    this.#fights.result = resultOf(reply)
  }

  // Friendly duels

  /** `reopenViews`: the views to open after the duel. */
  reqSoloStart(target_id: number, reopenViews: readonly Opening[] = []): void {
    // The views come from the caller, as a friendly duel can start from different places; by
    // default none open.
    this.#fights.request(RoleSolo, () => netManager.send("solo.solo_start_c2s", { target_id }), reopenViews)
  }

  /**
   * Unlike the other two replays this one names no views, whatever the source.
   */
  reqSoloVideo(vid: number, source = RecordSource.default): void {
    this.#fights.requestReplay(RoleSolo, () => netManager.send("solo.solo_video_c2s", { vid, source }))
  }

  /** Asks the server to keep the replay, because the player has shared it. */
  reqSoloVideoShare(vid: number): void {
    netManager.send("solo.solo_video_share_c2s", { vid })
  }

  on_solo_start_s2c(reply: Messages["solo.solo_start_s2c"]): void {
    const { vid } = reply
    // The message for friendly duels has a field `winner`, so nothing is renamed here.
    this.#fights.decide(RoleSolo, reply, ({ winner }) => netManager.send("solo.solo_result_c2s", { vid, winner }))
  }

  /**
   * Keeps both sides' data together with the winner. The opponent on the result is taken from the
   * defender's side.
   */
  on_solo_result_s2c({ vid, winner, atk_data, def_data, target_head }: Messages["solo.solo_result_s2c"]): void {
    this.#data.cacheSoloData = { atk_role: atk_data, def_role: def_data, vid, win_id: winner }
    // Gives 1 or 0: if the winner's id equals the player's own, 1, otherwise 0.
    const is_win = Number(winner === ISN("RoleDataCache").GetRoleId())
    this.#fights.setResult({ is_win, e_name: def_data.name, e_head: target_head })
  }

  // The tournament

  reqCrossPvpInfo(): void {
    netManager.send("cross_pvp.cross_pvp_info_c2s", {})
  }

  reqCrossPvpSignUp(): void {
    netManager.send("cross_pvp.cross_pvp_sign_up_c2s", {})
  }

  /** `page` starts at 1. */
  reqCrossPvpRankInfo(page: number): void {
    netManager.send("cross_pvp.cross_pvp_rank_info_c2s", { page })
  }

  reqCrossPvpHistory(): void {
    netManager.send("cross_pvp.cross_pvp_history_c2s", {})
  }

  /** `eid`: the opponent's id, or 0 to let the server choose. */
  reqCrossPvpCombat(eid: number): void {
    this.#fights.request(CrossPvp, () => netManager.send("cross_pvp.cross_pvp_combat_c2s", { eid }))
  }

  reqCrossPvpReplay(vid: number, source = RecordSource.default): void {
    const send = () => netManager.send("cross_pvp.cross_pvp_video_play_c2s", { vid, source })
    // Works like the arena's replay, but the views lead back to the tournament.
    this.#fights.requestReplay(CrossPvp, send, source ? [] : recordViews[Ladder.Tournament])
  }

  on_cross_pvp_info_s2c(reply: Messages["cross_pvp.cross_pvp_info_s2c"]): void {
    this.#data.CrossPvpInfo = reply
    this.#data.buy_times_cross = reply.buy_times
    // Only an empty list asks for page 1, so later info replies don't load the ranking again.
    if (!this.#data.CrossPvpRankList.length) this.reqCrossPvpRankInfo(1)
    normalEvent.emit(PvpEventDefine.CROSS_PVP_INFO_UPDATE)
  }

  on_cross_pvp_combat_s2c(reply: Messages["cross_pvp.cross_pvp_combat_s2c"]): void {
    // The report names the winner alone; this message carries no `vid`.
    this.#fights.decide(CrossPvp, reply, ({ winner: wid }) =>
      netManager.send("cross_pvp.cross_pvp_result_c2s", { wid }),
    )
  }

  on_cross_pvp_history_s2c(reply: Messages["cross_pvp.cross_pvp_history_s2c"]): void {
    // The history is not cached: it reaches only those listening at this moment.
    normalEvent.emit(PvpEventDefine.CROSS_PVP_HISTORY, reply)
  }

  on_cross_pvp_sign_up_s2c(): void {
    // The reply's content is not used; the event just tells listeners that a refresh is due.
    normalEvent.emit(PvpEventDefine.CROSS_PVP_REFRESH_REQ)
  }

  on_cross_pvp_rank_change_s2c({ change_list }: Messages["cross_pvp.cross_pvp_rank_change_s2c"]): void {
    // Changes go straight into the cached list, and no event is emitted here.
    this.#data.updateRankListInfo(change_list)
  }

  on_cross_pvp_rank_info_s2c(reply: Messages["cross_pvp.cross_pvp_rank_info_s2c"]): void {
    const { rank_list, page, max_page, total_num } = reply
    // Pages must join up without gaps. With 2 pages loaded, page 3 is taken and page 4 dropped.
    // After a reset to 0, a late page 3 is dropped as well, and only page 1 fits.
    const { cur_page } = this.#data
    // The list was reset after this page was requested.
    if (page > cur_page + 1) return
    this.#data.updateRankList(rank_list)
    // The maximum keeps the count from falling when an earlier page arrives again: page 1 after
    // page 3 leaves it at 3.
    update(this.#data, { cur_page: Math.max(page, cur_page), max_page, total_num })
    normalEvent.emit(PvpEventDefine.CROSS_PVP_RANK_UPDATE)
  }
}

/** The player's own name and picture stay empty, because the result screen adds them. */
function resultOf(reply: Messages["arena.arena_result_s2c"]): DuelResult {
  // Puts the player first and the opponent second. Of the opponent's head only the address of the
  // picture is kept.
  const { my_score, my_score_change, my_rank, e_score, e_score_change, e_rank, e_name, e_head } = reply
  return {
    isWin: reply.is_win > 0,
    objs: [
      { name: "", head: "", score: my_score, scoreChange: my_score_change, rank: my_rank },
      { name: e_name, head: e_head.url, score: e_score, scoreChange: e_score_change, rank: e_rank },
    ],
  }
}
