/*
 * Pays guild tokens by damage rank for the first 20 ranks.
 */
import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"

/**
 * Rank 1 gets 100 tokens and rank 20 gets 5. A rank 21 would get 0, so a longer list needs another
 * formula.
 */
export default levels(20, rank_damage => ({ rank_damage, reward_rank: [[Goods.GuildToken, 105 - 5 * rank_damage]] }))
