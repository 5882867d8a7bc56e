import { ROUNDS_PER_LEVEL } from "../../src/config/contract/eventGames"

/** The levels of the mining event. */
export const levels = [1, 2, 3, 4, 5]
/** The rounds of a level, from 0. */
export const rounds = Array.from({ length: ROUNDS_PER_LEVEL }, (_, round) => round)

/** The hardness of a round's ore, from 1. */
export const hardnessOf = (level: number, round: number) => 2 * level + Math.floor(round / 2) - 1
export const hardest = hardnessOf(5, 4)

/** The keys of gift ore, blasting ore and bosses in `Mining_soil`, by level. The key of plain ore is its hardness. */
export const soils = {
  gift: (level: number) => hardest + level,
  blast: (level: number) => 20 + level,
  boss: (level: number) => 30 + level,
}

export const priceOfOre = (hardness: number) => 2 ** hardness
export const priceOfPickaxe = (level: number) => Math.round(5 * 2.2 ** (level - 1))
/** The level of the pickaxes that are sold in a level of the event. */
export const soldIn = (level: number) => 2 * level - 1
/** The models of the bosses, by level. */
export const bosses = ["beast_mole", "beast_spider", "beast_golem", "beast_salamander", "beast_dragon"]

/** The pass experience for clearing a round for the first time. It is enough for one level. */
export const ROUND_EXPERIENCE = 10
