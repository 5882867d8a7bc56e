/*
 * Fills the two halves of the window when it opens. `openArgs` gives the look and its level, and
 * `looks`, which a subclass supplies, gives the rows for that level and for the milestone. Both
 * halves take their icon and name from the current skill, so only the descriptions use the
 * milestone's own pair.
 */
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { BaseView } from "../../../ui/view/BaseView"
import { showSkillSlot, skillText } from "../loadouts/skills"
import type { Looks } from "./looks"

const FIRST = 5
const SECOND = 10

/** Compares a look's skill with that of its next milestone, level 5 or 10. */
export abstract class MilestoneView extends BaseView {
  declare openArgs: [id: number, level: number]
  protected abstract readonly looks: Looks

  override onAfterOpen(): void {
    const [id, level] = this.openArgs
    // Level 4 is compared with level 5, and level 5 already with level 10. From level 10 on, the
    // right half stays at level 10.
    const isFirst = level < FIRST
    const [skill, skillLevel] = this.looks.levelAt(id, level)?.skin_skill[0] ?? [0, 0]
    const then = this.looks.levelAt(id, isFirst ? FIRST : SECOND)?.skin_skill[0] ?? [0, 0]
    this.need("then/stars/star1").active = isFirst
    this.need("then/stars/star2").active = !isFirst
    for (const side of ["now", "then"]) {
      showSkillSlot(this, this.need(`${side}/skill`), { id: skill })
      this.need(`${side}/txtName`, Label).text = configSkill.getDataByKey(skill)?.name ?? ""
      this.need(`${side}/scroll`, ScrollView).scrollToTop()
    }
    this.need("now/scroll/view/content/txtDesc", RichText).text = skillText(skill, skillLevel)
    this.need("then/scroll/view/content/txtDesc", RichText).text = skillText(...then)
  }
}
