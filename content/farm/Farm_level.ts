import { levels, tidy } from "../curve"

/** The harvest bonus per level, in percent. */
const [HARVEST, PER_LEVEL] = [1202, 2]

export default levels(20, level => ({
  level,
  expend: tidy(30 * (level - 1) * level * 1.06 ** (level - 1)),
  effect: [[HARVEST, PER_LEVEL * (level - 1)]],
}))
