import { WHOLE } from "../../base/shares"
import { SHARE_TYPE, TOTALS_BELOW } from "../../config/contract/character"
import { ShowType } from "./attributes/attributeText"

/** Returns an attribute's value. A missing percentage bonus is calculated from the total and the base value. */
export function attributeAmount(id: number, values: ReadonlyMap<number, number>): number {
  const value = values.get(id) ?? 0
  const { type, group, show_type } = configAttribute.getDataByKey(id)!
  if (value || type !== SHARE_TYPE || !group) return value
  const base = values.get(group) ?? 0
  const total = values.get(group - TOTALS_BELOW) ?? 0
  const share = base ? (total - base) / base : 0
  return show_type === ShowType.Percentage ? Math.round(share * WHOLE) : share
}
