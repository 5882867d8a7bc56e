import { levels, tidy } from "../curve"

/** What each feather strengthens, in parts of 10000 for each level. */
const feathers = [
  { id: 1001, attribute: 3001, each: 30, icon: "feather" },
  { id: 1002, attribute: 3002, each: 40, icon: "two-feathers" },
  { id: 1003, attribute: 3024, each: 40, icon: "fluffy-wing" },
]
/** Feeding ends here; what lies beyond is reached by whole collections. */
const TOP = 125
const BEYOND = 15

export default feathers.flatMap(({ id, attribute, each, icon }) =>
  levels(TOP + BEYOND, level => ({
    id,
    level,
    icon_show: icon,
    era_level: level > TOP ? 1 : 0,
    expend_exp: tidy(4 * level ** 1.6),
    attr: [[attribute, each * level]],
    power: 12 * level,
  })),
)
