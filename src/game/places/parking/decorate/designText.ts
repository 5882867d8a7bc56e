/** What a decoration is called at one of its levels, and the like. What is empty there is as at the beginning. */
export function designText(id: number, level: number, column: "name" | "desc" | "icon" | "show_path"): string {
  const textAt = (level: number) => configParking_design.getDataByKeys("id", id, "level", level)?.[column]
  return textAt(level) || textAt(0) || ""
}
