/*
 * Adds a skill's slot, name, cooldown and texts to what the base class shows. It redraws when this
 * skill or the whole event data is updated, and closes once the skill is taken off.
 */
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { showSkillSlot } from "../../shared/loadouts/skills"
import { EventLoadoutInfoView } from "./EventLoadoutInfoView"
import { skills } from "./kinds"
import { ActivityStrategyEvent } from "./StrategyDefine"

export class ActivityStrategySkillInfoView extends EventLoadoutInfoView {
  protected readonly kind = skills

  override registerUpdateHandler(): void {
    this.addEvent(ActivityStrategyEvent.OnStrategySkillUpdate, skill => {
      if (skill === this.id) this.show()
    })
    this.addEvent(ActivityStrategyEvent.OnStrategyInfoBack, this.show)
  }

  protected override show(): void {
    super.show()
    const { id } = this
    const skill = configSkill.getDataByKey(id)
    if (!skill) return
    const level = this.kind.levelOf(id)
    const row = configSkill_level.getDataByKeys("id", id, "level", level)
    showSkillSlot(this, this.need("show/slot"), { id })
    this.need("show/txtName", Label).text = skill.name
    // The time to refill the power, rounded up: 100 power at 8 per unit of time takes 12.5 and
    // shows 13.
    this.need("show/cooldown/txtValue", Label).text = String(Math.ceil(skill.maxPower / skill.powerRecovery))
    this.need("txtDesc", RichText).text = this.kind.about(id)
    // A level without a row empties the text, so that none stays from before.
    this.need("txtOwn", RichText).text = row ? format(row.ownDesc, ...row.ownDesc_parm) : ""
  }

  protected override remove(): void {
    // The base method looks up the skill's place and frees it; only then does the page close.
    super.remove()
    this.close()
  }
}
