import { levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { guardOf, mint, strengthOf } from "./dungeons"

export default levels(mint.levels, level => ({
  ...{ id: 200000 + level, index: level, level, map: mint.map, time: 60, bossModel: modelOf(mint.boss) },
  power: tidy(150 * strengthOf(mint, level)),
  interval: [0.5],
  monster_refresh1: [...[2, 3, 4, 5, 6].map(point => [guardOf(mint, level, 0), point]), [guardOf(mint, level, 1), 4]],
  reward: [[1, tidy(3000 * strengthOf(mint, level) ** 0.6)]],
}))
