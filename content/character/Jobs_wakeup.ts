/*
 * Builds the level table of eight imprints with 20 rows each, 160 in all, where power, attribute
 * bonus and cost grow in proportion to the level.
 */
import { Goods } from "../../build/generated/goods"
import { AttribDefine } from "../../src/config/contract/attributes"
import { levels } from "../curve"

/** Each imprint raises an attribute by the same amount per level. */
const imprints: [id: number, attribute: number, amount: number][] = [
  [10001, AttribDefine.att, 400],
  [10002, AttribDefine.hp, 6000],
  [10003, AttribDefine.counter, 50],
  [10004, AttribDefine.miss, 50],
  [10005, AttribDefine.crit_dam, 50],
  [10006, AttribDefine.resist, 50],
  [10007, AttribDefine.crit_rate, 50],
  [10008, AttribDefine.double_hit, 50],
]
const TOP = 20

/**
 * At level 3, imprint 10001 has power 1500, a bonus of 1200 and a cost of 15 splinters. The row of
 * level 20 has an empty cost, as no level follows.
 */
export default imprints.flatMap(([id, attribute, amount]) =>
  levels(TOP, level => ({
    id,
    level,
    power: 500 * level,
    value_plus: [[attribute, amount * level]],
    cost: level < TOP ? [[Goods.WakingSplinter, 5 * level]] : [],
  })),
)
