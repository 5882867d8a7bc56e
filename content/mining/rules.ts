/** How the mine grows from level to level, each with five rounds. Counted from 1, rounds from 0. */
export const levels = [1, 2, 3, 4, 5]
export const rounds = [0, 1, 2, 3, 4]

/** How hard the ore of a round is, from 1 on. */
export const hardnessOf = (level: number, round: number) => 2 * level + round - 1
export const hardest = hardnessOf(5, 4)

/** The kinds of soil: plain ore by its hardness, then what hides a gift, what blows up, and the bosses, by level. */
export const soils = {
  gift: (level: number) => hardest + level,
  blast: (level: number) => 20 + level,
  boss: (level: number) => 30 + level,
}

export const priceOfOre = (hardness: number) => 2 ** hardness
export const priceOfPickaxe = (level: number) => Math.round(5 * 2.2 ** (level - 1))
/** The pickaxe that a level sells. */
export const soldIn = (level: number) => 2 * level - 1
/** Who waits at the end of each level. */
export const bosses = ["beast_mole", "beast_spider", "beast_golem", "beast_salamander", "beast_dragon"]

/** What a round brings the pass when it is first cleared: one level. */
export const ROUND_EXPERIENCE = 10
