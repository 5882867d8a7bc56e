import { BossRewardView } from "../../../shared/reward/BossRewardView"

/** What a fight in the den has brought: the damage, the lives taken, and the week's best. */
export class SingleRewardView extends BossRewardView {
  protected readonly figures = [2, 3, 4]
}
