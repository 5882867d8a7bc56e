import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { levels } from "../curve"

/** The highest level of a talent. */
const TOP = 20
/** Attributes of the talents. `each` is the bonus per level, in parts of 10000. */
const talents = [
  { id: 1, attribute: AttributeBonus.Attack, each: 60 },
  { id: 2, attribute: AttributeBonus.Health, each: 90 },
  { id: 3, attribute: AttribDefine.crit_dam, each: 80 },
]

export default talents.flatMap(({ id, attribute, each }) =>
  levels(TOP + 1, number => ({
    id,
    level: number - 1,
    value_plus: [[attribute, each * (number - 1)]],
    power: 8 * (number - 1),
  })),
)

/** The highest sum of all talent levels. */
export const HIGHEST_SUM = talents.length * TOP
