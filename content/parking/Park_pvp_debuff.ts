import { HOUR } from "../../src/base/seconds"
import { levels } from "../curve"

/** Values of `type`: debuffs of a parked mount's defender, and of a robber in the whole car park. */
const [MOUNT, YARD] = [1, 2]
const TOP = 5
const SKILL = 1590

/** `time`: the duration in seconds. `lose_cd`: the recovery after a defeat in seconds. */
export default [MOUNT, YARD].flatMap(type =>
  levels(TOP + 1, number => {
    const num = number - 1
    return {
      num,
      type,
      skill_id: num ? SKILL + num : 0,
      time: num ? 2 * HOUR : 0,
      lose_cd: type === YARD ? 600 : 0,
      debuff_desc:
        type === MOUNT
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
