import { WHOLE } from "../../base/shares"
import { ShowType } from "./attributes/attributeText"

const SHARE = 3
/** The id of an attribute's total is the attribute's id minus this number. */
const TOTALS_BELOW = 1000

/** Returns an attribute's value. A missing percentage bonus is calculated from the total and the base value. */
export function attributeAmount(id: number, values: ReadonlyMap<number, number>): number {
  const value = values.get(id) ?? 0
  const { type, group, show_type } = configAttribute.getDataByKey(id)!
  if (value || type !== SHARE || !group) return value
  const base = values.get(group) ?? 0
  const total = values.get(group - TOTALS_BELOW) ?? 0
  const share = base ? (total - base) / base : 0
  return show_type === ShowType.Percentage ? Math.round(share * WHOLE) : share
}
