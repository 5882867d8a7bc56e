import type { Messages, RankRequest } from "../../../../build/generated/messages"
import { type Control, controlMgr } from "../../../core/controlMgr"
import { RankDefine } from "./RankDefine"

declare global {
  interface Singletons {
    RankControl: RankControl
  }
}

/**
 * Requests rank lists. Every screen with ranks sends its requests here, waits for `RankInfoBack` and reads its list
 * from `RankModel`.
 */
export class RankControl implements Control {
  constructor() {
    netManager.addEventListener("rank.rank_data_list_s2c", this.on_rank_data_list_s2c, this)
    netManager.addEventListener("rank.rank_serv_list_s2c", this.on_rank_serv_list_s2c, this)
    netManager.addEventListener("rank.rank_cross_status_s2c", this.on_rank_cross_status_s2c, this)
    controlMgr.addControl(this)
  }

  onLogin(): void {
    ISN("RankModel").checkShow()
  }

  reqRankList(request: RankRequest[]): void {
    netManager.send("rank.rank_data_list_c2s", { request })
  }

  /** Requests the servers that take part in a rank list. `type`: a row of `Ranktype`. */
  reqRankServ(type: number): void {
    netManager.send("rank.rank_serv_list_c2s", { type })
  }

  reqRankCrossStatus(): void {
    netManager.send("rank.rank_cross_status_c2s", {})
  }

  on_rank_data_list_s2c(reply: Messages["rank.rank_data_list_s2c"]): void {
    ISN("RankModel").SetRankInfo(reply)
    normalEvent.emit(RankDefine.RankInfoBack, reply)
  }

  on_rank_serv_list_s2c(reply: Messages["rank.rank_serv_list_s2c"]): void {
    normalEvent.emit(RankDefine.RankServList, reply)
  }

  on_rank_cross_status_s2c(reply: Messages["rank.rank_cross_status_s2c"]): void {
    ISN("RankModel").SetRankCrossStatus(reply)
    normalEvent.emit(RankDefine.RankCrossStatus, reply)
  }
}
