import { levels } from "../curve"
import { modelOf } from "./beasts"
import { cards, guardOf, powerOf } from "./dungeons"

/** On some server days, the monsters of every fifth level have a stronger attack. */
const stormyDays = levels(30, day => day * 4)
const ATTACK = 1001

/** Each level is one fight. Two more levels open on each server day. */
export default levels(cards.levels, floor => ({
  id: floor,
  index: floor,
  level: floor,
  map: cards.map,
  time: 90,
  bossModel: modelOf(cards.boss),
  power: powerOf(cards, floor),
  interval: [0.5],
  monster_refresh1: [...[2, 3, 4].map(point => [guardOf(cards, floor, 0), point]), [guardOf(cards, floor, 1), 1]],
  first_reward: [[2, 20 + 2 * floor]],
  daily_reward: [[2, 10 + floor]],
  difficulty_adjust: floor % 5 ? [] : stormyDays.map(day => [day, [[ATTACK, 2500]]]),
  time_limit: Math.max(1, Math.ceil((floor - 10) / 2)),
}))
