/*
 * Turns the serialized skills of a shared set into slots that can be tapped. Opening parses them
 * into `#skills`, which the tap handlers from `onInit` read later.
 */
import { Texts } from "../../../../build/generated/texts"
import { SKILL_PLACES } from "../../../config/contract/skills"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { LOCKED_PLACE, readSharedSkills, type SharedSkill } from "../../shared/loadouts/sharedSkills"
import { showSkillSlot } from "../../shared/loadouts/skills"

/** A set of skills that another player has shared in the chat. */
export class SkillTabShareDetailView extends BaseView {
  declare openArgs: [player: string, set: readonly string[]]
  #skills: readonly SharedSkill[] = []

  override onInit(): void {
    // Taps find a skill by its index in `SKILL_PLACES`, while drawing goes by `pos`. Both agree as
    // long as `readSharedSkills` keeps that order.
    for (const [i, pos] of SKILL_PLACES.entries())
      this.onClick(`slots/slot${pos}`, () => {
        const skill = this.#skills[i]
        // Empty slots have the id 0, so they open nothing.
        if (skill && skill.skill_id > 0) uiMgr.openView("SkillInfoView", skill, true)
      })
  }

  override onAfterOpen(): void {
    const [player, [tabName = "", skills = ""]] = this.openArgs
    this.need("txtTitle", Label).text = textWith(Texts.FightsLikeThis, player)
    this.need("txtTab", Label).text = tabName
    this.#skills = readSharedSkills(skills)
    // The locked id is tested first, because a nonzero marker would otherwise pass as a skill.
    for (const { pos, skill_id: id, skill_lv: level } of this.#skills)
      showSkillSlot(this, this.need(`slots/slot${pos}`), id === LOCKED_PLACE ? "locked" : id ? { id, level } : "empty")
  }
}
