import type { Messages } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { need } from "../../../ui/view/need"
import { StatueEventDefine } from "../statue/StatueDefine"
import { PlanTabChooser } from "./PlanTabChooser"
import { statue } from "./tabs"

/** The height of a row: the frame, the title line, and the attributes with their gaps. */
const rowHeight = (lines: number) => 98 + 55 * Math.max(lines, 1)

/** Lets the player choose the side of the statue for a plan. Requests the statue's state on each opening. */
export class PlanStatueEditView extends PlanTabChooser {
  protected override readonly part = statue

  override onInit(): void {
    super.onInit()
    // Rows stay hidden until the server has sent the open sides.
    for (const row of this.rows.slice(1)) row.active = false
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(StatueEventDefine.HOME_FARM_STATUE_INFO_BACK, this.#show)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    ISN("StatueControl").reqStatueInfo()
  }

  #show({ tab_list }: Messages["home.home_farm_statue_info_s2c"]): void {
    for (const [tab, row] of this.rows.entries()) {
      if (!row) continue
      const entry = tab_list.find(entry => entry.tab === tab)
      row.active = !!entry
      if (!entry) continue
      need(row, "txtName", Label).text = statue.nameOf(entry)
      row.height = rowHeight(statue.show(need(row, "places/lines"), entry))
    }
    this.mark()
  }
}
