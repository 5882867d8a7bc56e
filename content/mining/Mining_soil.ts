/*
 * Lists plain ore by hardness, then the gift ore, blasting ore and boss of each level under the
 * keys from `soils`.
 */
import { OreKind } from "../../src/config/contract/eventGames"
import { bosses, hardest, hardnessOf, levels, priceOfOre, soils } from "./rules"

export default [
  ...Array.from({ length: hardest }, (_, i) => i + 1).map(hardness => ({
    level: hardness,
    hp: 2 ** (hardness - 1),
    attack: 1,
    image: `ore_${hardness}`,
    price: priceOfOre(hardness),
  })),
  ...levels.flatMap(level => {
    // Both special ores cost as much as the plain ore of round 2: at level 1 that is hardness 2,
    // so 4.
    const price = priceOfOre(hardnessOf(level, 2))
    return [
      { level: soils.gift(level), image: "ore_gift", price, effect: [[OreKind.Gift, 1]] },
      { level: soils.blast(level), image: "ore_blast", price, effect: [[OreKind.Blast, 1]] },
      {
        level: soils.boss(level),
        hp: 5 * 2 ** (hardnessOf(level, 4) - 1),
        attack: 1,
        spine: bosses[level - 1],
        price: 100,
        boss: 1,
      },
    ]
  }),
]
