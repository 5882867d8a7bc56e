import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname, join } from "node:path"

/** The build that `npm start`, the tests and the tools use: the site, and the boot script for Node.js. */
export const clientDir = "build/client"
export const headlessDir = "build/headless"

/** Returns the sorted paths of all files in a folder and its subfolders that match the pattern. */
export function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter(file => name.test(file))
    .map(file => join(folder, file))
    .sort()
}

/** Writes a file if its content has changed. The file is replaced atomically: readers never see a partial file. */
export function writeChanged(path: string, content: string | Uint8Array): void {
  const bytes = typeof content === "string" ? Buffer.from(content) : content
  if (existsSync(path) && readFileSync(path).equals(bytes)) return
  mkdirSync(dirname(path), { recursive: true })
  const unfinished = `${path}.${process.pid}`
  writeFileSync(unfinished, bytes)
  renameSync(unfinished, path)
}
