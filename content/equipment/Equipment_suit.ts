import { AttributeBonus } from "../../src/config/contract/attributes"
import { qualityNames } from "./kinds"

const FIRST_SET = 4

/** Set bonuses: number of pieces, attribute, value per quality in parts of 10000, and the names of the attribute. */
const steps = [
  [2, AttributeBonus.Health, 50, "Health", "Leben"],
  [4, AttributeBonus.Defence, 75, "Defence", "Abwehr"],
  [7, AttributeBonus.Attack, 100, "Attack", "Angriff"],
] as const

/** The pieces of each quality form a set. */
export default qualityNames.slice(FIRST_SET - 1).flatMap(([en, de], i) =>
  steps.map(([num, attribute, each, enWhat, deWhat]) => {
    const quality = FIRST_SET + i
    const share = (each * quality) / 100
    return {
      suit_id: quality,
      num,
      effect: [[attribute, each * quality]],
      // The program joins them without spaces.
      name: { en: `${en} set `, de: `${de}garnitur ` },
      desc: { en: ` ${enWhat} +${share}%`, de: ` ${deWhat} +${String(share).replace(".", ",")} %` },
    }
  }),
)
