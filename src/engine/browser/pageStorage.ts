import { printLogWarn } from "../../base/log"
import type { TextStorage } from "../platform"

/** The part of `localStorage` that the game uses. */
export type KeyValueStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">

/** Stores texts in the page's storage. If it is blocked or full, texts are kept in memory until the page closes. */
export function pageStorage(storage: KeyValueStorage): TextStorage {
  /** Texts that couldn't be stored, and null for keys that couldn't be removed. */
  const held = new Map<string, string | null>()
  let isBroken = false

  const attempt = <T>(act: (storage: KeyValueStorage) => T, instead: () => T): T => {
    try {
      return act(storage)
    } catch (error) {
      if (!isBroken) printLogWarn("texts can't be stored, and are kept until the page closes", error)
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
