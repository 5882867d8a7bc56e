import type { Row } from "../../../config/Tables"
import type { TrialStage } from "./trialStages"

type Unit = Row<"Unit">

/** Returns the boss of a stage: the first unit of its first wave. */
export function bossUnitOf(stage: TrialStage): Unit | undefined {
  return configUnit.getDataByKey(stage.monster_refresh1[0]?.[0] ?? 0)
}

/** Returns the name and the formatted value of a unit's attribute. */
export function attributeOf(unit: object, id: number): [name: string, value: string] {
  const row = configAttribute.getDataByKey(id)
  const columns = unit as Readonly<Record<string, number | undefined>>
  return [row?.name ?? "", ISN("RoleDataCache").getAttrValueShow(id, columns[row?.key ?? ""] ?? 0, true)]
}
