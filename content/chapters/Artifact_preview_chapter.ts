/*
 * Builds a practice fight in two parts: five small dummies first, then the large one. The first
 * row's `next_part` must match the second row's id.
 */
import { modelOf } from "./beasts"
import { sandbags } from "./bosses"

/** Training dummies for trying an artifact. */
const wave = [2, 3, 4, 5, 6].map(point => [sandbags.small, point])

export default [1, 2].map(part => ({
  id: 50000 + part,
  index: 1,
  level: 1,
  map: 8,
  part,
  next_part: part === 1 ? 50002 : 0,
  time: 60,
  interval: [0.4],
  monster_refresh1: part === 1 ? wave : [[sandbags.large, 1]],
  bossModel: modelOf(sandbags.beast),
}))
