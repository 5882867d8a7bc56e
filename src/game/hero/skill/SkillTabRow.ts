/*
 * Draws one row of the list of skill sets and handles its buttons. The row's data is just a tab
 * number: name, contents and current state are looked up again on each render.
 */
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import { showSkillSet } from "../../shared/loadouts/skills"
import { SkillDataCache } from "./SkillDataCache"
import type { SkillMainView } from "./SkillMainView"
import { SkillModel } from "./SkillModel"

/** One of the player's sets of skills. */
export class SkillTabRow extends ListItem<number, SkillMainView> {
  /**
   * The handlers read `this.data` at the tap, so a row that has been given another tab acts on the
   * new one.
   */
  override onInit(): void {
    this.onClick("btnName", () => uiMgr.openView("TabRenameView", this.data, "skill"))
    this.onClick("btnDelay", () => uiMgr.openView("SkillDelayView", this.data))
    this.onClick("btnShare", () => this.view.share(this.data))
    this.onClick("btnUse", () => ISN("SkillControl").reqSkillChooseTab(this.data))
  }

  override onRender(tab: number): void {
    this.need("imgIndex/txtIndex", Label).text = String(tab)
    this.need("btnName/txtName", Label).text = IS(SkillModel).getTabName(tab)
    // Exactly one of the mark and the button is visible, so the current tab can't be chosen again.
    const isCurrent = IS(SkillDataCache).curTab === tab
    this.need("imgCurrent").active = isCurrent
    this.need("btnUse").active = !isCurrent
    showSkillSet(this.view, this.node, tab)
  }
}
