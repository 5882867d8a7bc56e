import { printLogWarn } from "../../base/log"
import type { TextStorage } from "../platform"

/** The page's storage. Where the browser blocks it, or has no room left, texts last as long as the page. */
export function pageStorage(open: () => Storage): TextStorage {
  /** What the storage didn't take; null for what it still holds though it was removed. */
  const held = new Map<string, string | null>()
  let isBroken = false

  const attempt = <T>(act: (storage: Storage) => T, instead: () => T): T => {
    try {
      return act(open())
    } catch (error) {
      if (!isBroken) printLogWarn("what is stored now is gone with the page", error)
      isBroken = true
      return instead()
    }
  }

  return {
    get: key => {
      const own = held.get(key)
      return own === undefined
        ? attempt(
            storage => storage.getItem(key),
            () => null,
          )
        : own
    },
    set: (key, value) => {
      held.delete(key)
      attempt(
        storage => storage.setItem(key, value),
        () => void held.set(key, value),
      )
    },
    remove: key => {
      held.delete(key)
      attempt(
        storage => storage.removeItem(key),
        () => void held.set(key, null),
      )
    },
    lasts: () => !held.size,
  }
}
