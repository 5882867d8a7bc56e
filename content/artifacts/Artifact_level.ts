/*
 * Builds the levels that all forged artifacts share, with their cost, bonuses and unlocks.
 */
import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { levels, tidy } from "../curve"
import { forged } from "./artifacts"

/**
 * Level 100 needs level 10 of skill 7700, the last that `Skill_level.ts` defines.
 */
const TOP = 100

export default levels(TOP, level => ({
  level,
  expend_exp: tidy(4 * (level - 1) ** 1.7 * 1.005 ** (level - 1)),
  attr: [
    [AttributeBonus.Attack, 14 * level],
    [AttributeBonus.Health, 18 * level],
    [AttribDefine.crit_dam, 15 * level],
  ],
  // The skill rises every ten levels.
  base_skill: [[7700, Math.ceil(level / 10)]],
  unlock: forged.find(piece => piece.level === level)?.id ?? 0,
  power: 4 * level,
}))
