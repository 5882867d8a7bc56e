import type { Row } from "../../../config/Tables"

export type Extra = Row<"Equipment_attr">

/** What a piece can carry besides its own. */
export function extrasFor(config: number): Extra[] {
  const group = configEquipment.getDataByKey(config)?.advanced
  return (configEquipment_attr.getDatas() ?? []).filter(({ group_id }) => group_id === group)
}

/** Whether a piece would have the same extras as now, in whichever order; 0 for none. */
export function isSame([a = 0, b = 0]: readonly number[], [c = 0, d = 0]: readonly number[]): boolean {
  return (a === c && b === d) || (a === d && b === c)
}
