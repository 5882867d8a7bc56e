import { readdirSync } from "node:fs"
import { join } from "node:path"

/** The files below a folder whose names fit, sorted. */
export function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter(file => name.test(file))
    .map(file => join(folder, file))
    .sort()
}
