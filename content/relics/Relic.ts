/*
 * Expands each relic into level rows; `equip` refers to the row of `Skill_level.ts` with the same
 * skill and level.
 */
import { Goods } from "../../build/generated/goods"
import { AttributeBonus } from "../../src/config/contract/attributes"
import { both } from "../both"
import { levels } from "../curve"
import { RELIC_TOP, relics } from "./relics"

/** Attribute value of an owned relic, in units of 0.01 %. */
const own = (level: number) => 75 + 25 * level

/**
 * Level 1 has a bonus of 1 % and costs 20 shards to leave; level 20 has 5.75 % and an empty cost.
 */
export default relics.flatMap(({ id, type, icon, name, skill }) =>
  levels(RELIC_TOP, level => ({
    id,
    level,
    type,
    icon,
    name: both(name),
    desc: { en: "Health bonus +##1%", de: "Lebensbonus +##1 %" },
    desc_parm: [own(level) / 100],
    equip: [skill, level],
    own: [[AttributeBonus.Health, own(level)]],
    // The price of the next level.
    cost: level < RELIC_TOP ? [[Goods.RelicShard, 10 * Math.round(2 * level ** 1.3)]] : [],
    power: 15 * level,
  })),
)
