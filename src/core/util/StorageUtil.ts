import { platform } from "../../engine/platform"

/** What the player chose, kept on the device. */
export const StorageUtil = {
  /** Objects and lists are kept as JSON, all else as its text. Nothing is kept for nothing. */
  set(key: string, value: unknown): void {
    if (value === undefined || value === null) return
    platform.storage.set(key, typeof value === "object" ? JSON.stringify(value) : String(value))
  },

  get,

  remove(key: string): void {
    platform.storage.remove(key)
  },
}

/** "" for a key never set. Numbers, flags, objects and lists come back as such; with `parse` off all is text. */
function get(key: string, parse: false): string
function get<T = unknown>(key: string, parse?: true): T | ""
function get(key: string, parse = true): unknown {
  const text = platform.storage.get(key) ?? ""
  if (!parse || !text) return text
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
