/*
 * The captions stand in the order of `figures` in `ActivitySevenBossRewardView`: damage, best,
 * gain.
 */
import { BossRewards } from "../../shared/reward/rewardBlocks"

export default <BossRewards title="Trial passed" figures={["Damage", "Best so far", "Better by"]} />
