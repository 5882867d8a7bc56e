import { HOUR } from "../../src/base/seconds"
import { levels } from "../curve"

/** What somebody fights with who has fought too often: for one mount, and for a whole yard. */
const [MOUNT, YARD] = [1, 2]
const TOP = 5
const SKILL = 1590

/** `time` and `lose_cd` in seconds: how long it lasts, and how long somebody who has lost needs to recover. */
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
              en: "This mount was robbed before. Whoever defends it strikes ##1% weaker.",
              de: "Dieses Reittier wurde schon beraubt. Wer es verteidigt, schlägt ##1 % schwächer zu.",
            }
          : {
              en: "You have fought here before. You strike ##1% weaker.",
              de: "Du hast hier schon gekämpft. Du schlägst ##1 % schwächer zu.",
            },
      desc_parm: [10 * num],
    }
  }),
)
