import type { FileFolder } from "./platform"

/** Returns a writable folder that is kept in memory until the program ends. */
export function memoryFolder(): FileFolder {
  const files = new Map<string, Uint8Array<ArrayBuffer>>()
  return {
    exists: path => files.has(path),
    write: (path, content) =>
      void files.set(path, typeof content === "string" ? new TextEncoder().encode(content) : new Uint8Array(content)),
    read: path => files.get(path) ?? null,
    remove: path => void files.delete(path),
  }
}
