/*
 * Draws one set of skills per row and wires the row's buttons to renaming, delays, sharing and
 * choosing the set. The row's data is just the tab number; names, skills and levels are looked up
 * from the models at each render. `placeOf` turns a tab and a position into what a slot shows, and
 * it is exported so that other code can ask the same question.
 */
import { Label } from "../../engine/Label"
import { ListItem } from "../../ui/list/ListItem"
import { SKILL_PLACES } from "../growth/sharedSkills"
import { type SkillPlace, showSkillSlot } from "../growth/skills"
import { SkillDataCache } from "./SkillDataCache"
import type { SkillMainView } from "./SkillMainView"
import { SkillModel } from "./SkillModel"

/** One of the player's sets of skills. */
export class SkillTabRow extends ListItem<number, SkillMainView> {
  override onInit(): void {
    // The handlers read `this.data` when clicked, so they act on the tab the row holds at that
    // moment.
    this.onClick("btnName", () => uiMgr.openView("TabRenameView", this.data, "skill"))
    this.onClick("btnDelay", () => uiMgr.openView("SkillDelayView", this.data))
    this.onClick("btnShare", () => this.view.share(this.data))
    this.onClick("btnUse", () => ISN("SkillControl").reqSkillChooseTab(this.data))
  }

  override onRender(tab: number): void {
    const model = IS(SkillModel)
    this.need("imgIndex/txtIndex", Label).text = String(tab)
    this.need("btnName/txtName", Label).text = model.getTabName(tab)
    const isCurrent = IS(SkillDataCache).curTab === tab
    this.need("imgCurrent").active = isCurrent
    this.need("btnUse").active = !isCurrent
    for (const pos of SKILL_PLACES) showSkillSlot(this.view, this.need(`slot${pos}`), placeOf(tab, pos))
  }
}

/** What a tab says of a place. Places open for all tabs at once. */
export function placeOf(tab: number, pos: number): SkillPlace {
  const model = IS(SkillModel)
  if (!model.checkPosUnlock(pos)) return "locked"
  const id = model.getTabInfo(tab)?.pos_info.find(({ k }) => k === pos)?.v
  // An absent entry and an id of 0 both count as empty. If `pos_info` holds k 2 with v 40121,
  // place 2 gives id 40121 and an unlocked place 3 without an entry gives "empty". The level is
  // undefined when the model has no info on the skill.
  return id ? { id, level: model.getSystemSkillInfoBySkillId(id)?.skill_lv } : "empty"
}
