/*
 * Adapts upgraded skills to the entries that the shared result view works with.
 */
import { showSkillSlot } from "../../shared/loadouts/skills"
import { UpgradeResultView } from "../../shared/loadouts/UpgradeResultView"
import type { RaisedSkill } from "./SkillDefine"

/** Shows the skills that were just upgraded. */
export class SkillUpgradeFinishView extends UpgradeResultView {
  declare openArgs: [raised: readonly RaisedSkill[]]
  override readonly showSlot = showSkillSlot

  /**
   * A missing `oriLevel` counts as 0, so a skill without one that is now at level 1 goes from 0 to
   * 1.
   */
  protected override get raised() {
    return this.openArgs[0].map(({ skillId, oriLevel = 0, nowLevel }) => ({
      id: skillId,
      from: oriLevel,
      to: nowLevel,
    }))
  }
}
