import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { levels } from "../curve"

/** The possible attributes, with the lowest value of the lowest quality in units of 0.01 %. */
const attributes = [
  [AttributeBonus.Attack, 60],
  [AttributeBonus.Health, 60],
  [AttributeBonus.Defence, 60],
  [AttribDefine.resist, 15],
  [AttribDefine.att_resist, 25],
  [AttribDefine.skill_dam_extra, 40],
  [AttribDefine.boss_dam, 40],
  [AttribDefine.pve_dam, 40],
] as const

const QUALITIES = 9

export default attributes.flatMap(([attr_id, value], i) =>
  levels(QUALITIES, product => ({
    id: 100 * (i + 1) + product,
    product,
    attr_id,
    pro: 1,
    value: [value * product, Math.round(1.6 * value * product)],
  })),
)
