/*
 * Connects the guild war's messages with the rest of the game. The req methods only send; replies
 * arrive at the listeners that the constructor registers. Replies about the state of the war go
 * into GvGDataCache first and are then announced by events, since many of these events carry no
 * data and listeners must find the cache up to date. Other replies pass straight to events, result
 * windows or the replay functions of FightControl.
 */
import type { GvGRoadMember, GvGRoadRecord, KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { ChapterType } from "../../../battle/enums"
import { GvGLine, type GvGRed, GvGRoadStatus, type GvGWeekRankType } from "../../../config/contract/guildWar"
import { showError } from "../../../ui/text/showError"
import { tip } from "../../../ui/text/tip"
import { GvGEventDefine, type GvGState } from "./GvGDefine"

/**
 * Adds the class to the global list of singletons, so that lookups by its name are typed.
 */
declare global {
  interface Singletons {
    GvGControl: GvGControl
  }
}

/**
 * The map as a whole and each road use the same status value, so #onMap and #onRoads both compare
 * with it.
 */
const { Undecided } = GvGRoadStatus

/** Sends and receives the messages of the guild war. Opens the result windows that the server pushes. */
export class GvGControl {
  readonly #data = ISN("GvGDataCache")
  readonly #fights = ISN("FightControl")

  constructor() {
    // Both functions are called without their object below, so they need it bound.
    const listen = netManager.addEventListener.bind(netManager)
    const emit: typeof normalEvent.emit = normalEvent.emit.bind(normalEvent)
    // The private handlers are passed as plain methods, so `this` goes along as the third
    // argument. The arrow functions further down don't need it.
    listen("gvg.gvg_info_s2c", this.#onInfo, this)
    listen("gvg.gvg_select_road_s2c", this.#onRoadSelected, this)
    listen("gvg.gvg_road_info_s2c", this.#onRoadMembers, this)
    listen("gvg.gvg_road_change_s2c", this.#onRoadChanged, this)
    listen("gvg.gvg_road_change_all_s2c", this.#onRoadsExchanged, this)
    listen("gvg.gvg_road_update_s2c", this.#onRoads, this)
    listen("gvg.gvg_map_update_s2c", this.#onMap, this)
    // This reply and the ones below aren't stored here. A view has to listen before it sends the
    // request, or it misses the answer.
    listen("gvg.gvg_fight_info_s2c", reply => emit(GvGEventDefine.GVG_FIGHT_INFO_BACK, reply))
    listen("gvg.gvg_fight_report_s2c", ({ road, report }) => emit(GvGEventDefine.GVG_FIGHT_REPORT_BACK, road, report))
    listen("gvg.gvg_serv_list_s2c", ({ serv_list }) => emit(GvGEventDefine.GVG_SERVER_LIST_BACK, serv_list))
    listen("gvg.gvg_season_info_s2c", reply => emit(GvGEventDefine.GVG_SEASON_INFO_BACK, reply))
    listen("gvg.gvg_hall_s2c", reply => emit(GvGEventDefine.GVG_HALL_INFO_BACK, reply))
    listen("gvg.gvg_hall_of_fame_s2c", reply => emit(GvGEventDefine.GVG_HALL_OF_FAME_INFO_BACK, reply))
    listen("gvg.gvg_rank_s2c", reply => emit(GvGEventDefine.GVG_RANK_INFO_BACK, reply))
    listen("gvg.gvg_rank_list_s2c", reply => emit(GvGEventDefine.GVG_RANK_LIST_BACK, reply))
    listen("gvg.gvg_week_rank_s2c", reply => emit(GvGEventDefine.GVG_WEEK_RANK_BACK, reply))
    listen("gvg.gvg_fight_settlement_s2c", result => uiMgr.openView("GvGResultView", result))
    listen("gvg.gvg_settlement_week_s2c", result => uiMgr.openView("GvGWeekResultView", result))
    listen("gvg.gvg_settlement_season_s2c", result => uiMgr.openView("GvGSeasonResultView", result))
    listen("gvg.gvg_play_video_s2c", reply => this.#fights.replay(ChapterType.Gvg, reply))
    listen("gvg.play_video_test_s2c", reply => {
      // A replay needs the data of both sides, so an error code or a missing side ends it here.
      if (reply.code || !reply.atk_data || !reply.def_data) return
      this.#fights.showReplay(reply.chapter_type, reply.chapter_id, reply)
      // Developers compare the log with the server's.
      printLogErr(JSON.stringify(reply))
    })
  }

  reqGvGInfo(): void {
    netManager.send("gvg.gvg_info_c2s", {})
  }

  reqGvGSelectRoad(road: number): void {
    netManager.send("gvg.gvg_select_road_c2s", { road })
  }

  reqGvGRoadInfo(type: GvGLine, road: number): void {
    netManager.send("gvg.gvg_road_info_c2s", { type, road })
  }

  /** Moves members within a line-up. `road_info`: pairs of a role id and the new place. */
  reqGvGRoadChange(road: number, road_info: KV[]): void {
    netManager.send("gvg.gvg_road_change_c2s", { road, road_info })
  }

  /** Exchanges the members of two roads. */
  reqGvGRoadChangeAll(road: number, road1: number): void {
    netManager.send("gvg.gvg_road_change_all_c2s", { road, road1 })
  }

  reqGvGFightInfo(road: number): void {
    netManager.send("gvg.gvg_fight_info_c2s", { road })
  }

  reqGvGFightReport(road: number): void {
    netManager.send("gvg.gvg_fight_report_c2s", { road })
  }

  reqGvGCancelRedPoint(type: GvGRed): void {
    netManager.send("gvg.gvg_cancel_red_point_c2s", { type })
  }

  /** Requests a replay. After it, the map and the reports of `road` open. */
  reqGvgVideo(vid: number, source: number, road: number): void {
    // Passed on as a function, so that requestReplay does the sending and not this method.
    const send = () => netManager.send("gvg.gvg_play_video_c2s", { vid, source })
    this.#fights.requestReplay(ChapterType.Gvg, send, [["GvGMapView"], ["GvGReportView", road]])
  }

  reqGvGServList(): void {
    netManager.send("gvg.gvg_serv_list_c2s", {})
  }

  reqGvGSeasonInfo(): void {
    netManager.send("gvg.gvg_season_info_c2s", {})
  }

  reqGvGHall(): void {
    netManager.send("gvg.gvg_hall_c2s", {})
  }

  reqGvGHallOfFame(): void {
    netManager.send("gvg.gvg_hall_of_fame_c2s", {})
  }

  reqGvGRank(): void {
    netManager.send("gvg.gvg_rank_c2s", {})
  }

  reqGvGRankList(ranking: number): void {
    netManager.send("gvg.gvg_rank_list_c2s", { ranking })
  }

  reqGvGWeekRank(type: GvGWeekRankType): void {
    netManager.send("gvg.gvg_week_rank_c2s", { type })
  }

  reqLog(role_id: number, log: string): void {
    netManager.send("role.client_log_c2s", { role_id, log })
  }

  #onInfo(state: GvGState): void {
    // The event carries no data, so the cache must hold the new state before it is emitted.
    this.#data.take(state)
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  #onRoadSelected({ road, player_list }: Messages["gvg.gvg_select_road_s2c"]): void {
    // A reply without a road changes nothing and emits nothing.
    if (!road) return
    this.#data.myRoad = road
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
    // The reply already contains the members of the chosen road, so they go out as if they had
    // been requested with reqGvGRoadInfo.
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, GvGLine.Own, road, player_list)
  }

  #onRoadMembers({ type, road, player_list }: Messages["gvg.gvg_road_info_s2c"]): void {
    const known = this.#data.roadIdToInfo.get(road)
    // The list is newer than the stored count, so its length replaces it: a list of 7 enemies sets
    // enemy_num to 7. The count stays as it is if the road isn't in the cache yet or the list is
    // the player's own side.
    if (type === GvGLine.Enemy && known) known.enemy_num = player_list.length
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, type, road, player_list)
    // Comes after the count is corrected, because this event tells listeners to read the road
    // again.
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road)
  }

  #onRoadChanged({ road, code, player_list }: Messages["gvg.gvg_road_change_s2c"]): void {
    if (!road) return
    if (!code) tip(Texts.TheLineUpIsSaved)
    else showLineUpError(code)
    // Goes out after an error too, so that listeners get the line-up from the reply in either
    // case. The extra arguments set it apart from the updates that name only the road.
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road, true, player_list)
  }

  #onRoadsExchanged({ code, road_info_list }: Messages["gvg.gvg_road_change_all_s2c"]): void {
    // Doesn't return: the roads in a reply with an error are still stored and announced below.
    if (code) showLineUpError(code)
    for (const record of road_info_list) {
      const { road, player_list }: { road: number; player_list: readonly GvGRoadMember[] } = record
      this.#data.roadIdToInfo.set(road, record)
      normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, GvGLine.Own, road, player_list)
    }
    // Follows the loop, so listeners that read several roads find all records of this reply in
    // place.
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  #onMap({ map_info }: Messages["gvg.gvg_map_update_s2c"]): void {
    if (!map_info) return
    // Notes the moment at which the map is decided, and so must compare before takeMap receives
    // the new state. The flag isn't set if the map was decided already, or is still undecided.
    if (this.#data.status === Undecided && map_info.status !== Undecided) this.#data.waitPlayHomeBreak = true
    this.#data.takeMap(map_info)
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  /** Stores all roads before it emits events, because listeners read the state of other roads, too. */
  #onRoads({ road_info }: Messages["gvg.gvg_road_update_s2c"]): void {
    const roads = this.#data.roadIdToInfo
    // True only for the step from undecided to decided. A road that isn't in the cache yet has no
    // old status and doesn't count, and a repeated message finds the road decided already, so the
    // effect isn't played twice.
    const wasDecided = ({ road, status }: GvGRoadRecord) =>
      roads.get(road)?.status === Undecided && status !== Undecided
    // Must be worked out before the next line overwrites the old records. The set holds the record
    // objects themselves, and the last loop looks up the same objects.
    const decided = new Set(road_info.filter(wasDecided))
    for (const record of road_info) roads.set(record.road, record)
    for (const record of road_info) {
      // For a road that was just decided, the effect is announced before the update.
      if (decided.has(record)) normalEvent.emit(GvGEventDefine.GVG_ROAD_PLAY_EFFECT, record.road, record.status)
      normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, record.road)
    }
  }
}

/** Shows an error only while the line-up is open. */
function showLineUpError(code: number): void {
  if (uiMgr.getOpenView("GvGRoadInfoView")) showError(code)
}
