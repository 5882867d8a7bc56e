import type { KeyValueStorage } from "./pageStorage"

const PREFIX = "game."
/** Web servers refuse requests with more than 8 KB of cookies. */
const MAX_LENGTH = 4000
/** The limit for one text, so that a long one doesn't displace many settings. */
const MAX_TEXT_LENGTH = 500
/** The longest lifetime that browsers accept: 400 days in seconds. */
const MAX_AGE = 34_560_000

/**
 * Short texts in cookies that only exist in this frame of this website. Browsers allow them where they block
 * `localStorage`. `setItem` throws an error if a text can't be stored.
 */
export function frameCookies(): KeyValueStorage {
  let texts: Map<string, string> | null = null
  /** The names that have been read or written since the page opened. */
  const used = new Set<string>()

  const read = () => {
    if (texts) return texts
    const pairs = document.cookie.split("; ").filter(pair => pair.startsWith(PREFIX))
    texts = new Map(pairs.map(pair => pair.slice(PREFIX.length).split("=", 2) as [string, string]))
    // Extend their lifetime.
    for (const [name, text] of texts) write(name, text, MAX_AGE)
    return texts
  }

  return {
    getItem(key) {
      const name = encodeURIComponent(key)
      used.add(name)
      const text = read().get(name)
      return text === undefined ? null : decodeURIComponent(text)
    },
    setItem(key, value) {
      const [name, text] = [encodeURIComponent(key), encodeURIComponent(value)]
      used.add(name)
      if (read().get(name) === text) return
      // The next visit must not find an outdated text.
      this.removeItem(key)
      if (text.length > MAX_TEXT_LENGTH) throw new Error(`${key} is too long for a cookie`)
      const excess = document.cookie.length + name.length + text.length - MAX_LENGTH
      if (excess > 0) {
        // Replace the newest unused text. The oldest ones include the account.
        const spare = [...read()].findLast(([other, old]) => !used.has(other) && other.length + old.length >= excess)
        if (!spare) throw new Error(`no room for ${key} in the cookies`)
        this.removeItem(decodeURIComponent(spare[0]))
      }
      write(name, text, MAX_AGE)
      if (!document.cookie.includes(`${PREFIX}${name}=${text}`)) throw new Error("cookies are blocked")
      read().set(name, text)
    },
    removeItem(key) {
      const name = encodeURIComponent(key)
      if (read().delete(name)) write(name, "", 0)
    },
  }
}

function write(name: string, text: string, maxAge: number): void {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is asynchronous.
  document.cookie = `${PREFIX}${name}=${text}; Max-Age=${maxAge}; Secure; SameSite=None; Partitioned`
}
