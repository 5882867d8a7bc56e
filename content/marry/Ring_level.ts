/*
 * Computes the 60 levels of the ring from formulas.
 */
import { AttributeBonus } from "../../src/config/contract/attributes"
import { levels, tidy } from "../curve"

const TOP = 60
/** The levels that unlock a look. */
const looks = [1, 11, 26, 46]

/**
 * `indexOf` gives -1 for levels without a look, so `unlock` is 0 there. Level 11 gives 2, and
 * level 60 has skill level 6.
 */
export default levels(TOP, level => ({
  level,
  expend_exp: tidy(4 * (level - 1) ** 1.6),
  attr: [
    [AttributeBonus.Attack, 10 * level],
    [AttributeBonus.Health, 14 * level],
    [AttributeBonus.Defence, 10 * level],
  ],
  // Grows every ten levels.
  base_skill: [[7790, Math.ceil(level / 10)]],
  unlock: looks.indexOf(level) + 1,
  power: 4 * level,
}))
