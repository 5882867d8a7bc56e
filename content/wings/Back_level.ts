import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels, tidy } from "../curve"
import books from "./Back_book.json"

/** The feathers and their attributes. `each` is the value per level in units of 0.01 %. */
const feathers = [
  { id: 1001, attribute: AttributeBonus.Attack, each: 30, icon: "feather" },
  { id: 1002, attribute: AttributeBonus.Health, each: 40, icon: "two-feathers" },
  { id: 1003, attribute: AttributeBonus.Defence, each: 40, icon: "fluffy-wing" },
]
/** The highest level that feeding reaches. Only the bonus of collections leads further. */
const TOP = 125
const BEYOND = books.reduce((sum, { level }) => sum + level, 0)

export default feathers.flatMap(({ id, attribute, each, icon }) =>
  levels(TOP + BEYOND, level => ({
    id,
    level,
    icon_show: icon,
    era_level: level > TOP ? 1 : 0,
    expend_exp: tidy(4 * level ** 1.7),
    attr: [[attribute, each * level]],
    power: 12 * level,
  })),
)
