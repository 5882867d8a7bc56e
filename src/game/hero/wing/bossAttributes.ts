import type { Row } from "../../../config/Tables"
import type { TrialStage } from "./trialStages"

type Unit = Row<"Unit">

/** The first of a stage's monsters is its guardian. */
export function bossUnitOf(stage: TrialStage): Unit | undefined {
  return configUnit.getDataByKey(stage.monster_refresh1[0]?.[0] ?? 0)
}

/** An attribute of a unit, by its name and as players read it. */
export function attributeOf(unit: object, id: number): [name: string, value: string] {
  const row = configAttribute.getDataByKey(id)
  const columns = unit as Readonly<Record<string, number | undefined>>
  return [row?.name ?? "", ISN("RoleDataCache").getAttrValueShow(id, columns[row?.key ?? ""] ?? 0, true)]
}
