import { platform } from "../../engine/platform"

/** Stores the player's settings on the device. */
export const StorageUtil = {
  /** Stores objects and arrays as JSON, and other values as text. Ignores undefined and null. */
  set(key: string, value: unknown): void {
    if (value === undefined || value === null) return
    platform.storage.set(key, typeof value === "object" ? JSON.stringify(value) : String(value))
  },

  get,

  /** Whether a setting is stored as 1. */
  isOn(key: string): boolean {
    return platform.storage.get(key) === "1"
  },

  /** Returns a stored number, or 0 if there is none. */
  number(key: string): number {
    return Number(platform.storage.get(key)) || 0
  },

  remove(key: string): void {
    platform.storage.remove(key)
  },
}

/** Returns the stored value, or "" if there is none. With `parse` false, numbers and objects are returned as text. */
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
