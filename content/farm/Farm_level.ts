import { FarmAttribute } from "../../src/config/contract/farm"
import { levels, tidy } from "../curve"

/** The harvest bonus per level, in percent. */
const HARVEST_PER_LEVEL = 2

export default levels(20, level => ({
  level,
  expend: tidy(30 * (level - 1) * level * 1.06 ** (level - 1)),
  effect: [[FarmAttribute.Harvest, HARVEST_PER_LEVEL * (level - 1)]],
}))
