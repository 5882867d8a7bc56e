import { printLogWarn } from "../base/log"
import type { Row, Tables } from "../config/Tables"

/** Units of the main chapter have a table of their own with fewer columns. */
export type UnitRow = Row<"Unit"> | (Row<"MainUnit"> & { readonly dead_skills?: undefined })
export type UnitModelRow = Row<"UnitModel">
export type UnitTypeRow = Row<"UnitType">
export type AppearanceRow = Row<"Appearance">
export type AttributeRow = Row<"Attribute">
export type SkillRow = Row<"Skill">
export type SkilleffcetRow = Row<"Skilleffcet">
export type BuffRow = Row<"Buff">
export type BulletRow = Row<"Bullet">
export type TrapRow = Row<"Trap">
export type EffectRow = Row<"Effect">
export type MapRow = Row<"Map">

/** Returns the row, or throws an error that names the table and the missing id. */
export function need<T>(row: T | undefined, table: string, id: number | undefined): T {
  if (row === undefined) throw new Error(`${table} has no row ${id}`)
  return row
}

/** Returns a job. The first one stands in for a job that the tables don't know. */
export function jobOf({ Jobs }: Tables, id: number): Row<"Jobs"> {
  const job = Jobs.getDataByKey(id)
  if (!job) printLogWarn(`Jobs has no row ${id}`)
  return job ?? need(Jobs.rows[0], "Jobs", id)
}
