import type { GvGRoadMember, GvGRoadRecord, KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLogErr } from "../../../base/log"
import { ChapterType } from "../../../battle/enums"
import { showError } from "../../../ui/text/showError"
import { tip } from "../../../ui/text/tip"
import { GvGDataCache } from "./GvGDataCache"
import { GvGEventDefine, GvGLine, GvGRoadStatus, type GvGState } from "./GvGDefine"

declare global {
  interface Singletons {
    GvGControl: GvGControl
  }
}

const { Undecided } = GvGRoadStatus

/** Speaks with the server about the war between guilds, and shows what it settles. */
export class GvGControl {
  readonly #data = IS(GvGDataCache)
  readonly #fights = ISN("FightControl")

  constructor() {
    const hear = netManager.addEventListener.bind(netManager)
    const tell: typeof normalEvent.emit = normalEvent.emit.bind(normalEvent)
    hear("gvg.gvg_info_s2c", this.#onInfo, this)
    hear("gvg.gvg_select_road_s2c", this.#onRoadChosen, this)
    hear("gvg.gvg_road_info_s2c", this.#onLineUp, this)
    hear("gvg.gvg_road_change_s2c", this.#onReordered, this)
    hear("gvg.gvg_road_change_all_s2c", this.#onExchanged, this)
    hear("gvg.gvg_road_update_s2c", this.#onRoads, this)
    hear("gvg.gvg_map_update_s2c", this.#onMap, this)
    hear("gvg.gvg_fight_info_s2c", reply => tell(GvGEventDefine.GVG_FIGHT_INFO_BACK, reply))
    hear("gvg.gvg_fight_report_s2c", ({ road, report }) => tell(GvGEventDefine.GVG_FIGHT_REPORT_BACK, road, report))
    hear("gvg.gvg_serv_list_s2c", ({ serv_list }) => tell(GvGEventDefine.GVG_SERVER_LIST_BACK, serv_list))
    hear("gvg.gvg_season_info_s2c", reply => tell(GvGEventDefine.GVG_SEASON_INFO_BACK, reply))
    hear("gvg.gvg_hall_s2c", reply => tell(GvGEventDefine.GVG_HALL_INFO_BACK, reply))
    hear("gvg.gvg_hall_of_fame_s2c", reply => tell(GvGEventDefine.GVG_HALL_OF_FAME_INFO_BACK, reply))
    hear("gvg.gvg_rank_s2c", reply => tell(GvGEventDefine.GVG_RANK_INFO_BACK, reply))
    hear("gvg.gvg_rank_list_s2c", reply => tell(GvGEventDefine.GVG_RANK_LIST_BACK, reply))
    hear("gvg.gvg_week_rank_s2c", reply => tell(GvGEventDefine.GVG_WEEK_RANK_BACK, reply))
    hear("gvg.gvg_fight_settlement_s2c", result => uiMgr.openView("GvGResultView", result))
    hear("gvg.gvg_settlement_week_s2c", result => uiMgr.openView("GvGWeekResultView", result))
    hear("gvg.gvg_settlement_season_s2c", result => uiMgr.openView("GvGSeasonResultView", result))
    hear("gvg.gvg_play_video_s2c", reply => this.#fights.replay(ChapterType.Gvg, reply))
    hear("gvg.play_video_test_s2c", reply => {
      if (reply.code || !reply.atk_data || !reply.def_data) return
      this.#fights.showReplay(reply.chapter_type, reply.chapter_id, reply)
      // For comparing it with the server's run.
      printLogErr(JSON.stringify(reply))
    })
  }

  clear(): void {}

  reqGvGInfo(): void {
    netManager.send("gvg.gvg_info_c2s", {})
  }

  reqGvGSelectRoad(road: number): void {
    netManager.send("gvg.gvg_select_road_c2s", { road })
  }

  reqGvGRoadInfo(type: GvGLine, road: number): void {
    netManager.send("gvg.gvg_road_info_c2s", { type, road })
  }

  /** Pairs of a role and its new place. */
  reqGvGRoadChange(road: number, road_info: KV[]): void {
    netManager.send("gvg.gvg_road_change_c2s", { road, road_info })
  }

  /** The members on both roads change places. */
  reqGvGRoadChangeAll(road: number, road1: number): void {
    netManager.send("gvg.gvg_road_change_all_c2s", { road, road1 })
  }

  reqGvGFightInfo(road: number): void {
    netManager.send("gvg.gvg_fight_info_c2s", { road })
  }

  reqGvGFightReport(road: number): void {
    netManager.send("gvg.gvg_fight_report_c2s", { road })
  }

  reqGvGCancelRedPoint(type: number): void {
    netManager.send("gvg.gvg_cancel_red_point_c2s", { type })
  }

  /** Shows a duel again; the map and the reports of its road open afterwards. */
  reqGvgVideo(vid: number, source: number, road: number): void {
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

  reqGvGWeekRank(type: number): void {
    netManager.send("gvg.gvg_week_rank_c2s", { type })
  }

  reqLog(role_id: number, log: string): void {
    netManager.send("role.client_log_c2s", { role_id, log })
  }

  #onInfo(state: GvGState): void {
    this.#data.take(state)
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  #onRoadChosen({ road, player_list }: Messages["gvg.gvg_select_road_s2c"]): void {
    if (!road) return
    this.#data.myRoad = road
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, GvGLine.Own, road, player_list)
  }

  #onLineUp({ type, road, player_list }: Messages["gvg.gvg_road_info_s2c"]): void {
    const known = this.#data.roadIdToInfo.get(road)
    if (type === GvGLine.Enemy && known) known.enemy_num = player_list.length
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, type, road, player_list)
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road)
  }

  #onReordered({ road, code, player_list }: Messages["gvg.gvg_road_change_s2c"]): void {
    if (!road) return
    if (!code) tip(Texts.TheLineUpIsSaved)
    else sayToAsker(code)
    normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, road, true, player_list)
  }

  #onExchanged({ code, road_info_list }: Messages["gvg.gvg_road_change_all_s2c"]): void {
    if (code) sayToAsker(code)
    for (const record of road_info_list) {
      const { road, player_list }: { road: number; player_list: readonly GvGRoadMember[] } = record
      this.#data.roadIdToInfo.set(road, record)
      normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_BACK, GvGLine.Own, road, player_list)
    }
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  #onMap({ map_info }: Messages["gvg.gvg_map_update_s2c"]): void {
    if (!map_info) return
    if (this.#data.status === Undecided && map_info.status !== Undecided) this.#data.waitPlayHomeBreak = true
    this.#data.takeMap(map_info)
    normalEvent.emit(GvGEventDefine.GVG_INFO_UPDATE)
  }

  /** First all is stored, then each road that has just fallen is shown. */
  #onRoads({ road_info }: Messages["gvg.gvg_road_update_s2c"]): void {
    const roads = this.#data.roadIdToInfo
    const isFalling = ({ road, status }: GvGRoadRecord) => roads.get(road)?.status === Undecided && status !== Undecided
    const falling = new Set(road_info.filter(isFalling))
    for (const record of road_info) roads.set(record.road, record)
    for (const record of road_info) {
      if (falling.has(record)) normalEvent.emit(GvGEventDefine.GVG_ROAD_PLAY_EFFECT, record.road, record.status)
      normalEvent.emit(GvGEventDefine.GVG_ROAD_INFO_UPDATE, record.road)
    }
  }
}

/** Only who looks at the line-up has asked for it. */
function sayToAsker(code: number): void {
  if (uiMgr.getOpenView("GvGRoadInfoView")) showError(code)
}
