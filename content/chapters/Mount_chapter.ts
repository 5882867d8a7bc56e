/*
 * Builds the mount dungeon, with one row for each part of a level. Waves of guards lead up to a
 * single strong opponent, and all rows offer the same buffs.
 */
import { Goods } from "../../build/generated/goods"
import { levels } from "../curve"
import { modelOf } from "./beasts"
import { guardOf, paddock, powerOf } from "./dungeons"

/** Each level has five parts. After each part except the last, the player chooses a buff. */
const ROUNDS = 5
const blessings = levels(8, id => id)

export default levels(paddock.levels * ROUNDS, number => {
  const level = Math.ceil(number / ROUNDS)
  const round = 1 + ((number - 1) % ROUNDS)
  const isLast = round === ROUNDS
  // The index starts at 1, so the guards start at point 2 and leave point 1 to the boss. Round 1
  // has two guards at points 2 and 3, round 4 has five at points 2 to 6.
  const wave = levels(Math.min(5, 1 + round), i => [guardOf(paddock, level, 0), 1 + i])
  return {
    id: 900000 + number,
    index: level,
    level,
    part: round,
    map: paddock.map,
    time: 180,
    power: powerOf(paddock, level),
    next_part: isLast ? 0 : 900001 + number,
    interval: [0.6],
    monster_refresh1: isLast ? [[guardOf(paddock, level, 1), 1]] : wave,
    bossModel: modelOf(paddock.boss),
    reward: [
      [Goods.Horseshoe, 5 + level],
      [Goods.Oats, 4 + 2 * level],
    ],
    buff_pool: blessings,
    buff_guarantee: [4, 5],
  }
})
