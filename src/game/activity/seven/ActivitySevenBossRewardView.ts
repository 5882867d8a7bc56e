import { BossRewardView } from "../../shared/reward/BossRewardView"

/** What a fight at the trial has brought: the damage, the best so far, and how much was gained on it. */
export class ActivitySevenBossRewardView extends BossRewardView {
  protected readonly figures = [7, 8, 4]
}
