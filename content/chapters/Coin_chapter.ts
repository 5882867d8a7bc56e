/*
 * Builds the gold dungeon, one row per level, with one wave of eight guards and a stronger one.
 */
import { Goods } from "../../build/generated/goods"
import { levels, tidy } from "../curve"
import { modelOf } from "./beasts"
import { guardOf, mint, powerOf, strengthOf } from "./dungeons"

const crows = [2, 3, 4, 5, 6, 2, 3, 4]

/**
 * The exponent makes gold grow more slowly than strength: twice the strength gives about 1.6 times
 * the gold.
 */
export default levels(mint.levels, level => ({
  id: 200000 + level,
  index: level,
  level,
  map: mint.map,
  time: 60,
  bossModel: modelOf(mint.boss),
  power: powerOf(mint, level),
  interval: [0.5],
  monster_refresh1: [...crows.map(point => [guardOf(mint, level, 0), point]), [guardOf(mint, level, 1), 4]],
  reward: [[Goods.Gold, tidy(2600 * strengthOf(mint, level) ** 0.7)]],
}))
