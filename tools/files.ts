import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname, join } from "node:path"

/** The client as `npm start`, the tests and the tools run it: a site, and its first script for Node.js. */
export const clientDir = "build/client"
export const headlessDir = "build/headless"

/** The files below a folder whose names fit, sorted. */
export function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter(file => name.test(file))
    .map(file => join(folder, file))
    .sort()
}

/** Writes a file only when it changes, and in one step: whoever reads at the same time gets the old one or the new. */
export function writeChanged(path: string, content: string | Uint8Array): void {
  const bytes = typeof content === "string" ? Buffer.from(content) : content
  if (existsSync(path) && readFileSync(path).equals(bytes)) return
  mkdirSync(dirname(path), { recursive: true })
  const unfinished = `${path}.${process.pid}`
  writeFileSync(unfinished, bytes)
  renameSync(unfinished, path)
}
