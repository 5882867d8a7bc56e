/*
 * Builds the team dungeon, with one row for each part of a level. The ghosts become more with each
 * part, and two levels unlock per day.
 */
import { Goods } from "../../build/generated/goods"
import { MAX_DEFENCE } from "../../src/config/contract/team"
import { levels } from "../curve"
import { modelOf } from "./beasts"
import { descent, guardOf, powerOf } from "./dungeons"

/** Each level has three parts. In the last, a knight follows the ghosts on each lane. */
const LANDINGS = 3
/**
 * These points are the starts of the three lanes on the map.
 */
const lanes = [7, 8, 9]

export default levels(descent.levels * LANDINGS, number => {
  const level = Math.ceil(number / LANDINGS)
  const part = 1 + ((number - 1) % LANDINGS)
  const isLast = part === LANDINGS
  // Each round puts one ghost on every lane. Parts 1, 2 and 3 have 2, 3 and 4 rounds, so 6, 9 and
  // 12 ghosts. The last part then appends three knights, which must stay behind the ghosts in the
  // list.
  const ghosts = levels(part + 1, () => lanes.map(point => [guardOf(descent, level, 0), point])).flat()
  return {
    id: 800000 + number,
    index: level,
    level,
    diff: 1,
    map: descent.map,
    part,
    next_part: isLast ? 0 : 800001 + number,
    power: powerOf(descent, level),
    interval: [0.8],
    monster_refresh1: isLast ? [...ghosts, ...lanes.map(point => [guardOf(descent, level, 1), point])] : ghosts,
    bossModel: modelOf(descent.boss),
    time: 180,
    level_defence: MAX_DEFENCE,
    unlock_day: Math.ceil(level / 2),
    reward: [
      [Goods.RelicShard, 100 + 20 * level],
      [Goods.Diamond, 10],
    ],
  }
})
