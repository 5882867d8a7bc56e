import attributes from "../character/Attribute"
import { levels } from "../curve"
import { entries } from "./entries"

const TOP = 10
/** The value that each level adds to the attribute, in 1/10000. */
const SHARE = 40

export default entries.flatMap(({ id, type, name, parts, attribute }) =>
  levels(TOP + 1, number => {
    const level = number - 1
    const { name: what } = attributes.find(row => row.id === attribute)!
    return {
      id,
      level,
      type,
      name,
      // Collecting needs level 1 of each part, and each further level of the entry two more.
      condition: level < TOP ? parts.map(([kind, part]) => [kind, part, 1 + 2 * level]) : [],
      attr: level ? [[attribute, SHARE * level]] : [],
      desc: { en: `${what.en} +##1%`, de: `${what.de} +##1 %` },
      desc_parm: [(SHARE * level) / 100],
      urgrade_desc: level < TOP ? `+${(SHARE * (level + 1)) / 100}%` : "",
      power: 8 * level,
    }
  }),
)
