import { Goods } from "../../build/generated/goods"
import { AttribDefine } from "../../src/config/contract/attributes"
import { levels } from "../curve"
import { modelOf } from "./beasts"
import { bossOf, cards, guardOf, powerOf } from "./dungeons"

/** On some server days, the monsters of every fifth level have a stronger attack. */
const stormyDays = levels(30, day => day * 4)
const SEALED_FATE = 1026

/** Each level is one fight. Two more levels open on each server day. */
export default levels(cards.levels, floor => ({
  id: floor,
  index: floor,
  level: floor,
  map: cards.map,
  time: 90,
  bossModel: modelOf(bossOf(cards, floor)),
  power: powerOf(cards, floor),
  interval: [0.5],
  monster_refresh1: [...[2, 3, 4].map(point => [guardOf(cards, floor, 0), point]), [guardOf(cards, floor, 1), 1]],
  first_reward: [[Goods.Diamond, 20 + 2 * floor], [Goods.WishRibbon, 1], ...(floor % 20 ? [] : [[SEALED_FATE, 1]])],
  daily_reward: [
    [Goods.Diamond, 10 + floor],
    [Goods.WishRibbon, 2 + Math.floor(floor / 33)],
  ],
  difficulty_adjust: floor % 5 ? [] : stormyDays.map(day => [day, [[AttribDefine.att, 2500]]]),
  time_limit: Math.max(1, Math.ceil((floor - 10) / 2)),
}))
