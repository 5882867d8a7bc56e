import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname, posix, sep } from "node:path"

/** The site that `npm start`, the tests and the tools use. */
export const clientDir = "build/client"
/** The boot script for Node.js, from the same build. */
export const headlessDir = "build/headless"

/**
 * Returns the sorted paths of all files in a folder and its subfolders that match the pattern, with slashes on every
 * system. Hidden files are left out: editors and file managers add some.
 */
export function filesIn(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .map(withSlashes)
    .filter(file => name.test(file) && !/(^|\/)\./.test(file))
    .map(file => posix.join(folder, file))
    .sort()
}

/** Replaces the backslashes in a path on Windows. */
export function withSlashes(path: string): string {
  return path.replaceAll(sep, "/")
}

/** Writes a file if its content has changed. The file is replaced atomically: readers never see a partial file. */
export function writeChanged(path: string, content: string | Uint8Array): void {
  const bytes = typeof content === "string" ? Buffer.from(content) : content
  if (existsSync(path) && readFileSync(path).equals(bytes)) return
  mkdirSync(dirname(path), { recursive: true })
  const unfinished = `${path}.${process.pid}`
  writeFileSync(unfinished, bytes)
  replace(path, unfinished)
}

/** Windows refuses to replace a file while another program, such as a virus scanner, reads it. */
function replace(path: string, by: string): void {
  const end = Date.now() + 2000
  for (;;) {
    try {
      renameSync(by, path)
      return
    } catch (error) {
      const isBusy = ["EPERM", "EACCES", "EBUSY"].includes((error as NodeJS.ErrnoException).code!)
      if (!isBusy || Date.now() > end) throw error
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 50)
    }
  }
}
