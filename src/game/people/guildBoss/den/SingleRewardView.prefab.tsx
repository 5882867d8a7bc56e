/*
 * Lays out the den's result; its captions follow the order of SingleRewardView's figures.
 */
import { BossRewards } from "../../../shared/reward/rewardBlocks"

export default <BossRewards title="Back from the den" figures={["Damage", "Lives taken", "Best this week"]} />
