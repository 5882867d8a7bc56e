import { papers } from "./kinds"

const FIRST_SET = 4

/** How many pieces, the attribute that rises, how much for each quality in parts of 10000, and its name. */
const steps = [
  [2, 3002, 50, "Health", "Leben"],
  [4, 3024, 75, "Defence", "Abwehr"],
  [7, 3001, 100, "Attack", "Angriff"],
] as const

/** Pieces of one paper help each other. */
export default papers.slice(FIRST_SET - 1).flatMap(([en, de], i) =>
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
