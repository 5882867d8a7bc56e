/**
 * Returns the atlas and the name of the paper behind icons of a quality, for `loadIcon`. The name is empty if there is no
 * such quality.
 */
export function frameOf(quality = 0, size: "path" | "big_path" = "path"): [atlas: string, frame: string] {
  return ["icon_equip", configColor.getDataByKey(quality)?.[size] ?? ""]
}
