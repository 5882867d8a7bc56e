import { BossRewardView } from "../../shared/reward/BossRewardView"

/** The result of a fight against the trial's boss: the damage, the best damage so far, and the gain over the last best. */
export class ActivitySevenBossRewardView extends BossRewardView {
  protected readonly figures = [7, 8, 4]
}
