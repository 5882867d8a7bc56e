import type { Messages } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { need } from "../../../ui/view/need"
import { StatueEventDefine } from "../statue/StatueDefine"
import { PlanTabChooser } from "./PlanTabChooser"
import { statue } from "./tabs"

/** A row's height without attributes, with one more line's room, and that of each. */
const rowHeight = (lines: number) => 90 + 41 * (lines + 1) + 14 * lines

/** The server is asked for the statue at each opening. */
export class PlanStatueEditView extends PlanTabChooser {
  protected override readonly part = statue

  override onInit(): void {
    super.onInit()
    // Which sides there are is for the server to say.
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
