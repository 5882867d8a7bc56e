/*
 * Shows the player's capture fights, newest first. Opening the view only sends a request; the
 * reply arrives as an event, fills the list and then reports the new fights as seen. Each row
 * takes its layout and sharing from the common fight row and adds its own way to request a replay.
 */
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { FightReportRow } from "../../../shared/fights/FightReportRow"
import { reportOf } from "../../../shared/fights/report"
import { EPvpShareType } from "../../chat/ChatDefine"
import { SlaveEventDefine } from "../SlaveDefine"

class ReportRow extends FightReportRow {
  protected override readonly shareType = EPvpShareType.slaveBattle

  protected override replay(vid: number): void {
    ISN("SlaveControl").reqCaptureSlaveVideoPlay(vid)
  }
}

/** The log of the player's capture fights, with buttons for the replay and for sharing. */
export class SlaveLogView extends BaseView {
  #list!: UIList<ReportRow>

  override onInit(): void {
    this.#list = this.addList("records/scroll", ReportRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(SlaveEventDefine.SLAVE_VIDEO_BACK, ({ video_list }) => {
      // `map` makes a new array, so sorting leaves the reply's own list in its order.
      const reports = video_list.map(reportOf).sort((a, b) => b.time - a.time)
      this.#list.datas = reports
      this.need("records/nodeEmpty").active = !reports.length
      const unseen = reports.filter(({ isNew }) => isNew).map(({ vid }) => vid)
      // Sends nothing when there are no new reports.
      if (unseen.length) ISN("SlaveControl").reqCaptureSalveLook(unseen)
    })
  }

  override onAfterOpen(): void {
    ISN("SlaveControl").reqCaptureSlaveVideo()
  }
}
