/*
 * Builds the gem dungeon, one row per level, with a single wave of six guards and a stronger one.
 */
import { levels } from "../curve"
import { modelOf } from "./beasts"
import { guardOf, hollow, powerOf } from "./dungeons"

const moths = [2, 3, 4, 5, 6, 3]

/**
 * The goods id of the reward rises every five levels and stays at 2206 from level 26 on. Level 7
 * gives 6 of 2202.
 */
export default levels(hollow.levels, level => ({
  id: 220000 + level,
  index: level,
  level,
  map: hollow.map,
  time: 90,
  bossModel: modelOf(hollow.boss),
  power: powerOf(hollow, level),
  interval: [0.5],
  monster_refresh1: [...moths.map(point => [guardOf(hollow, level, 0), point]), [guardOf(hollow, level, 1), 4]],
  reward: [[2201 + Math.min(5, Math.floor((level - 1) / 5)), 2 + Math.ceil(level / 2)]],
}))
