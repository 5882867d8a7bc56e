import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { AttribDefine } from "../src/config/contract/attributes"
import type { Row } from "../src/config/Tables"

const { att, hp, def } = AttribDefine
const TEN_THOUSANDTHS = 2

/** Sum of chances and shares, in parts of 10000, that doubles the combat power. */
const DOUBLING = 40000

/** Attributes of a new hero. */
const first = new Map(ConfigGlobal.initial_attr.map(([id, value]) => [id, value]))

/** Returns the combat power of battle attributes, whose table rows are `rows`. A new hero has about 150. */
export function combatPower(value: (attribute: AttribDefine) => number, rows: readonly Row<"Attribute">[]): number {
  const beyond = rows
    .filter(row => row.num_type === TEN_THOUSANDTHS)
    .reduce((sum, { id }) => sum + value(id) - (first.get(id) ?? 0), 0)
  return (value(att) + value(hp) / 50 + 1.1 * value(def)) * (1 + beyond / DOUBLING)
}
