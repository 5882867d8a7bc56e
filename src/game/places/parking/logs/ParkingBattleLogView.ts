/*
 * Lists the fight reports of the car park and marks new ones as seen. The page shows what the
 * cache holds at once and again when the update event follows its request. The row leaves most of
 * its work to the shared report row, and adds how a replay is requested.
 */
import { RecordSource } from "../../../../battle/enums"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { EPvpShareType } from "../../../people/chat/ChatDefine"
import { FightReportRow } from "../../../shared/fights/FightReportRow"
import { type Report, reportOf } from "../../../shared/fights/report"
import { ParkingEventDefine } from "../ParkingDefine"

/** A report with buttons to replay and to share the fight. The robber is on the left. */
class ReportRow extends FightReportRow {
  protected override readonly shareType = EPvpShareType.parkingBattle
  protected override readonly ownLeft = false

  protected override replay(vid: number): void {
    ISN("ParkingControl").reqParkVideoPlay(vid, RecordSource.default)
  }

  override onRender(report: Report): void {
    super.onRender(report)
    // Rendering the row is enough to mark the report as seen; no tap is needed.
    if (report.isNew) ISN("ParkingControl").sendLookList([report.vid])
  }
}

/** The reports of robberies. */
export class ParkingBattleLogView extends BaseSubView {
  readonly #data = ISN("ParkingDataCache")
  #list!: UIList<ReportRow>

  override onInit(): void {
    this.#list = this.addList("scroll", ReportRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_RECORD_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    // The request goes out first, but the old reports fill the page while it runs.
    ISN("ParkingControl").reqParkReport()
    this.#show()
  }

  #show(): void {
    this.#list.datas = this.#data.history_list.map(reportOf)
    this.need("nodeEmpty").active = !this.#data.history_list.length
  }
}
