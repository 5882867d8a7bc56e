/*
 * Builds the debuff rows for guards and robbers, numbered 0 to 5 for each type.
 */
import { HOUR } from "../../src/base/seconds"
import { DebuffType } from "../../src/config/contract/parking"
import { levels } from "../curve"

/**
 * `Skill.ts` defines as many skills, so a higher number here needs more of them there.
 */
const TOP = 5
/**
 * Has to equal `BUFF` in `Skill.ts`: row 3 refers to skill 1593 and shows 30%.
 */
const SKILL = 1590

/** `time`: the duration in seconds. `lose_cd`: the recovery after a defeat in seconds. */
export default [DebuffType.Guard, DebuffType.Robber].flatMap(type =>
  levels(TOP + 1, number => {
    // `levels` counts from 1. The shift makes row 0 the state without a skill or duration.
    const num = number - 1
    return {
      num,
      type,
      skill_id: num ? SKILL + num : 0,
      time: num ? 2 * HOUR : 0,
      lose_cd: type === DebuffType.Robber ? 600 : 0,
      debuff_desc:
        type === DebuffType.Guard
          ? {
              en: "This mount was robbed before. Whoever defends it fights with ##1% less attack.",
              de: "Dieses Reittier wurde schon beraubt. Wer es verteidigt, kämpft mit ##1 % weniger Angriff.",
            }
          : {
              en: "You have fought here before, and fight with ##1% less attack.",
              de: "Du hast hier schon gekämpft und kämpfst mit ##1 % weniger Angriff.",
            },
      desc_parm: [10 * num],
    }
  }),
)
