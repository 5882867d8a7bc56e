/** Returns a text or picture name of a decoration at a level. Empty columns have the value of level 0. */
export function designText(id: number, level: number, column: "name" | "icon"): string {
  const textAt = (level: number) => configParking_design.getDataByKeys("id", id, "level", level)?.[column]
  return textAt(level) || textAt(0) || ""
}
