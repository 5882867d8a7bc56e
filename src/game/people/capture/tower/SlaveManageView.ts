/*
 * Lists the player's own captives, each with a countdown and a button to let them go. The data
 * lies in `SlaveDataCache`, and the base class draws it through `showTower`. A timer updates the
 * countdowns each second and asks for new data once the nearest captivity has ended, and the reply
 * then sets the next end.
 */
import type { CaptureRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { CaptiveExt } from "../../../../config/contract/capture"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { confirm } from "../../../shared/message/confirm"
import { showRules } from "../../../shared/message/showRules"
import { SlaveEventDefine } from "../SlaveDefine"
import { CaptiveRow, TowerView } from "./TowerView"

class OwnCaptiveRow extends CaptiveRow {
  override onInit(): void {
    super.onInit()
    this.onClick("held/btnFree", () => {
      // Read at the tap, because the row's captive is not set once and for all in `onInit`. The
      // confirmation keeps this id, even if the row shows somebody else by then.
      const { role_id } = this.data
      confirm(GetLanguage(Texts.LetPrisonerGo), () => ISN("SlaveControl").reqCaptureSlaveFree(role_id))
    })
  }

  override onRender(captive: CaptureRoleInfo): void {
    super.onRender(captive)
    this.showTime()
  }

  showTime(): void {
    // The end is a server time, so the rest is counted from the server's clock. The next line
    // stops it at zero while the new data is on its way.
    const left = ISN("SlaveModel").getExtValue(this.data, CaptiveExt.HeldUntil) - TimeUtil.serverTime
    this.need("held/wait/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
  }
}

/** The player's captives with the remaining time of each. */
export class SlaveManageView extends TowerView {
  protected override readonly row = OwnCaptiveRow
  /** The time when the next captivity ends, in server seconds. */
  #nextEnd = Number.POSITIVE_INFINITY

  override onInit(): void {
    super.onInit()
    this.onClick("board/btnHelp", () => showRules(Texts.CaptiveRules))
    this.onClick("board/btnSearch", () => uiMgr.openView("SlaveFindView"))
  }

  override registerUpdateHandler(): void {
    // Only the reply about the player counts here, as other towers use the same event.
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, roleId => roleId === this.shownRole && this.#show())
    this.addEvent(SlaveEventDefine.SLAVE_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    ISN("SlaveControl").reqCaptureSlaveInfo()
    this.#show()
    this.every(1, () => {
      for (const row of this.rows.items) (row as OwnCaptiveRow).showTime()
      if (TimeUtil.serverTime < this.#nextEnd) return
      // Without this reset, the request would go out again each second until the reply came.
      this.#nextEnd = Number.POSITIVE_INFINITY
      ISN("SlaveControl").reqCaptureSlaveInfo()
    })
  }

  protected override get shownRole(): number {
    return ISN("RoleDataCache").GetRoleId()
  }

  #show(): void {
    const { selfRoleInfo, masterInfo, slavesInfo } = ISN("SlaveDataCache")
    this.showTower(selfRoleInfo, masterInfo, slavesInfo)
    const ends = (slavesInfo ?? []).map(captive => ISN("SlaveModel").getExtValue(captive, CaptiveExt.HeldUntil))
    // Ends that have passed are left out, or they would cause a request at the next tick. At time
    // 100, the ends 90, 130 and 200 give 130. With no end left, `Math.min` gives infinity, and the
    // timer asks for nothing.
    this.#nextEnd = Math.min(...ends.filter(end => end > TimeUtil.serverTime))
  }
}
