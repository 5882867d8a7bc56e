import { TrialBossResult } from "../../../config/contract/fights"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { BossRewardView } from "../../shared/reward/BossRewardView"

/** The result of a fight against the trial's boss: the damage, the best damage so far, and the gain over the last best. */
export class ActivitySevenBossRewardView extends BossRewardView {
  protected readonly figures = [TrialBossResult.Damage, TrialBossResult.Best, TrialBossResult.Gain]

  /** Hides the gain if it is 0. */
  protected override showFigure(line: Node, value: number): void {
    line.active = value > 0 || line.name !== "figure2"
    need(line, "txtFigure", Label).text = String(value)
  }
}
