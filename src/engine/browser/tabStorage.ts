import { AREA, CHOSEN_ROLE, CHOSEN_SERVER, LANGUAGE, LAST_ACCOUNT, LAST_SERVER } from "../../base/storageKeys"
import type { KeyValueStorage } from "./pageStorage"

const keys: readonly string[] = [LANGUAGE, AREA, CHOSEN_SERVER, CHOSEN_ROLE, LAST_SERVER, LAST_ACCOUNT]

/**
 * Keeps login and language for each tab, so that a reloaded tab continues with its own hero. Until a tab has logged in,
 * it uses the latest ones of all tabs. `own` is the tab's `sessionStorage`.
 */
export function tabStorage(shared: KeyValueStorage, own: KeyValueStorage): KeyValueStorage {
  const hasLoggedIn = () => own.getItem(LAST_ACCOUNT) !== null
  const isOwn = (key: string) => keys.includes(key) && hasLoggedIn()
  return {
    getItem: key => (isOwn(key) ? own : shared).getItem(key),
    setItem(key, value) {
      if (key === LAST_ACCOUNT && !hasLoggedIn()) {
        // The tab also keeps the language and the server of its first login.
        for (const other of keys) {
          const text = shared.getItem(other)
          if (text !== null) own.setItem(other, text)
        }
      }
      if (key === LAST_ACCOUNT || isOwn(key)) own.setItem(key, value)
      shared.setItem(key, value)
    },
    removeItem(key) {
      if (isOwn(key)) own.removeItem(key)
      shared.removeItem(key)
    },
  }
}
