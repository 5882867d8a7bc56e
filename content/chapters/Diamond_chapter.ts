/*
 * Builds the diamond dungeon, with one row for each part of a level. Guards fill the earlier
 * parts, and `next_part` links the rows of a level.
 */
import { Goods } from "../../build/generated/goods"
import { levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { guardOf, powerOf, quarry } from "./dungeons"

/** Each level has three parts. Only the last has the boss. */
const GALLERIES = 3

export default levels(quarry.levels * GALLERIES, number => {
  // Splits the running number, which starts at 1, into level and part. Number 5 is part 2 of level
  // 2 and leads to 300006; number 6 is the last part, so its `next_part` is 0.
  const level = Math.ceil(number / GALLERIES)
  const part = 1 + ((number - 1) % GALLERIES)
  const isLast = part === GALLERIES
  const guard = guardOf(quarry, level, 0)
  return {
    id: 300000 + number,
    index: level,
    level,
    part,
    map: quarry.map,
    time: 90,
    bossModel: modelOf(quarry.boss),
    power: powerOf(quarry, level),
    next_part: isLast ? 0 : 300001 + number,
    interval: [0.6],
    monster_refresh1: isLast ? [[guardOf(quarry, level, 1), 1]] : [2, 3, 4, 5].map(point => [guard, point]),
    reward: [[Goods.Diamond, tidy(58 * level ** 0.37)]],
  }
})
