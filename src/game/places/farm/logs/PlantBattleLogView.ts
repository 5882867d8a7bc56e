/*
 * Shows the player's farm fights page by page. Opening the view requests the log without a page
 * number; the answer comes back as an event, and `Pages` merges it into the list and lets the list
 * request the following page. A row hands its replay to the view, because the view knows which
 * farm to reopen.
 */
import { printLog } from "../../../../base/log"
import { EPvpShareType } from "../../../people/chat/ChatDefine"
import { FightReportRow } from "../../../shared/fights/FightReportRow"
import type { Report } from "../../../shared/fights/report"
import { TabPanelView } from "../../../shared/TabPanelView"
import { type OtherFarmInfo, PlantEventDefine } from "../PlantDefine"
import { Pages } from "./Pages"

/**
 * `Pages` keeps entries by `id`, so a report that arrives twice replaces its earlier copy and adds
 * no row.
 */
interface FarmReport extends Report {
  id: number
}

/** Lists fights against thieves, which can be replayed and shared. */
export class PlantBattleLogView extends TabPanelView {
  /** The arguments of `PlantLogView`. */
  declare openArgs: [tab: number, farm?: OtherFarmInfo | number] | undefined
  #pages!: Pages<FarmReport>

  override onInit(): void {
    const list = this.addList("scroll", ReportRow)
    this.#pages = new Pages(list, page => {
      printLog("[PlantBattleLog] request page: ", page)
      ISN("PlantControl").reqBattleLogList(page)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PlantEventDefine.FARM_LOG_BATTLE, ({ page, battle_report_list }) => {
      const reports = battle_report_list.map(report => ({ ...report, isNew: !report.is_read }))
      this.#pages.add(page, reports)
      // Checked after `add`: an empty first page shows the notice, while an empty later page only
      // ends the log.
      this.need("nodeEmpty").active = this.#pages.isEmpty
    })
  }

  override onAfterOpen(): void {
    ISN("PlantControl").reqBattleLogList()
  }

  /** Plays a fight again. The farm below the log reopens afterwards. */
  play(vid: number): void {
    // Without a farm in the arguments, or with 0, the player's own role id is sent.
    const [, farm] = this.openArgs ?? []
    ISN("PlantControl").reqBattleRecordInfo(vid, farm || ISN("RoleDataCache").GetRoleId())
  }
}

class ReportRow extends FightReportRow<PlantBattleLogView, FarmReport> {
  protected override readonly shareType = EPvpShareType.farmBattle

  protected override replay(vid: number): void {
    this.view.play(vid)
  }
}
