import { DenResult } from "../../../../config/contract/fights"
import { BossRewardView } from "../../../shared/reward/BossRewardView"

/** The result of a fight in the den: the damage, the lives taken, the best damage of the week, and the rewards. */
export class SingleRewardView extends BossRewardView {
  protected readonly figures = [DenResult.Damage, DenResult.Lives, DenResult.Best]
}
