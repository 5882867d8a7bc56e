import type { Row } from "../../../config/Tables"

export type ExtraAttribute = Row<"Equipment_attr">

/** Returns the extra attributes that a piece of equipment can have. */
export function extrasFor(config: number): ExtraAttribute[] {
  const group = configEquipment.getDataByKey(config)?.advanced
  return configEquipment_attr.rows.filter(({ group_id }) => group_id === group)
}

/** Whether two choices of up to two extra attributes are the same, in any order. */
export function isSameChoice([a = 0, b = 0]: readonly number[], [c = 0, d = 0]: readonly number[]): boolean {
  return (a === c && b === d) || (a === d && b === c)
}
