import { levels } from "../curve"

export default levels(20, rank_damage => ({ rank_damage, reward_rank: [[7001, 105 - 5 * rank_damage]] }))
