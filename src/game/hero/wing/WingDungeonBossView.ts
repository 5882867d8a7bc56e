/*
 * Shows the boss of the stage that a trial record stands at. On opening it goes from record to
 * stage to boss unit, and then fills the attribute cells and skill slots. The record and the skill
 * ids are kept in fields, because the click handlers are set once in onInit and read them at the
 * time of the click.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showSkillSlot, skillText } from "../../shared/loadouts/skills"
import { attributeOf, bossUnitOf } from "./bossAttributes"
import { showStageBoss } from "./showStageBoss"
import { stageOf, type TrialRecord } from "./trialStages"

const SKILLS = [1, 2, 3, 4, 5, 6]

/** Shows the boss of a trial's current stage, with its main attributes and skills. */
export class WingDungeonBossView extends BaseView {
  declare openArgs: [record: TrialRecord]
  #record!: TrialRecord
  #skills: readonly number[] = []

  override onInit(): void {
    this.onClick("btnAttr", () => uiMgr.openView("WingDungeonAttrView", this.#record))
    for (const slot of SKILLS) this.onClick(`skills/skill${slot}`, () => this.#showSkill(slot))
  }

  override onAfterOpen(): void {
    this.#record = this.openArgs[0]
    const stage = stageOf(this.#record.type, this.#record.cur_level)
    const unit = stage && bossUnitOf(stage)
    // Nothing can be shown without both, so the window closes before any part is filled.
    if (!stage || !unit) {
      this.close()
      return
    }
    showStageBoss(this, stage, 1.5)
    // Cells count from 1 and entries from 0, so the first id fills attribute1. The window has ten
    // cells, so the configured list must not be longer.
    for (const [i, id] of ConfigGlobal.back_trial_enemy_attribute_show.entries()) {
      const [name, value] = attributeOf(unit, id)
      this.need(`attributes/attribute${i + 1}/txtName`, Label).text = name
      this.need(`attributes/attribute${i + 1}/txtValue`, Label).text = value
    }
    this.#skills = unit.skills
    for (const slot of SKILLS) {
      // With four skills, slots 5 and 6 read undefined and are shown with id 0.
      const id = unit.skills[slot - 1]
      showSkillSlot(this, this.need(`skills/skill${slot}`), { id: id ?? 0, level: 1 })
    }
  }

  #showSkill(slot: number): void {
    const id = this.#skills[slot - 1]
    // An empty slot has no id, so a click on it opens nothing.
    if (id) uiMgr.openView("JobSkillTipsView", skillText(id, 1), this.need(`skills/skill${slot}`))
  }
}
