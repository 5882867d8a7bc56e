import { DAY, sinceMidnight } from "../src/base/seconds"
import type { OpenRule } from "../src/config/columns"
import { GoodsType } from "../src/config/contract/goods"
import type { Row } from "../src/config/Tables"
import type { World } from "./World"

/** Whether random rewards may contain a skill's page or a pet's piece. */
export function isSummonable(world: World, { type, effect }: Row<"Goods">): boolean {
  const { Skill, Pet } = world.tables
  const id = Number(effect[0])
  const row = type === GoodsType.Pet ? Pet.getDataByKey(id) : type === GoodsType.Skill ? Skill.getDataByKey(id) : null
  return !row || isAvailable(world, row)
}

/** Whether a pet or skill is released and doesn't belong to an event. */
export function isAvailable(world: World, row: Row<"Pet"> | Row<"Skill">): boolean {
  return !row.if_activity && hasBegun(world, row.open_time as OpenRule)
}

function hasBegun(world: World, rule: OpenRule): boolean {
  if (!rule.length) return true
  const time = rule[0] === 1 ? rule[1][1] : rule[2]
  const day =
    rule[0] === 1
      ? Date.UTC(rule[1][0][0], rule[1][0][1] - 1, rule[1][0][2]) / (1000 * DAY)
      : world.day(world.openTime) + rule[1] - 1
  return world.seconds() >= world.midnight(day - world.day()) + sinceMidnight(time)
}
