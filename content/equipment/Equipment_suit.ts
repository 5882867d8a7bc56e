import { qualityNames } from "./kinds"

const FIRST_SET = 4

/** Set bonuses: number of pieces, attribute, value per quality in parts of 10000, and the names of the attribute. */
const steps = [
  [2, 3002, 50, "Health", "Leben"],
  [4, 3024, 75, "Defence", "Abwehr"],
  [7, 3001, 100, "Attack", "Angriff"],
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
