/*
 * Checks pageStorage on top of frameCookies with a fake cookie jar. A new pair of them remembers
 * nothing, so it acts as the next visit and sees only what the jar kept. The stubbed document
 * holds the jar until the test ends.
 */
import { afterEach, expect, it, vi } from "vitest"
import { frameCookies } from "./frameCookies"
import { pageStorage } from "./pageStorage"

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

/** Replaces the page's cookies. */
function stubCookies(): void {
  const cookies = new Map([["other", "1"]])
  vi.stubGlobal("document", {
    get cookie() {
      return [...cookies].map(pair => pair.join("=")).join("; ")
    },
    set cookie(cookie: string) {
      const [, name = "", text = "", maxAge] = /^(.*?)=(.*?); Max-Age=(\d+)/.exec(cookie)!
      if (maxAge === "0") cookies.delete(name)
      else cookies.set(name, text)
    },
  })
}

it("keeps short texts for the next visit, and long ones only until the page closes", () => {
  vi.spyOn(console, "warn").mockImplementation(() => {})
  stubCookies()
  const first = pageStorage(frameCookies())
  first.set("account", "Zoë; a=b")
  first.set("gone", "1")
  first.remove("gone")
  expect(first.lasts?.()).toBe(true)
  first.set("update", "x")
  // The text exceeds 500 characters: the stored "x" is removed before the error, so the next visit
  // finds null.
  first.set("update", "x".repeat(5000))
  expect([first.get("update")?.length, first.lasts?.()]).toEqual([5000, false])

  const next = pageStorage(frameCookies())
  expect(["account", "gone", "update", "other"].map(next.get)).toEqual(["Zoë; a=b", null, null, null])
})

it("keeps the account and new texts when the cookies are full", () => {
  vi.spyOn(console, "warn").mockImplementation(() => {})
  stubCookies()
  const first = pageStorage(frameCookies())
  first.set("account", "Zoë")
  // This visit has used every mark, so none gives way, and those that don't fit stay in memory.
  for (let i = 0; i < 500; i++) first.set(`mark${i}`, "1")
  expect(first.lasts?.()).toBe(false)

  const second = pageStorage(frameCookies())
  // The marks are unused in this visit: the newest stored one gives way, and mark0 stays.
  second.set("server", "12")
  second.set("hero", "345")
  expect(second.lasts?.()).toBe(true)

  const third = pageStorage(frameCookies())
  expect(["account", "server", "hero", "mark0"].map(third.get)).toEqual(["Zoë", "12", "345", "1"])
  // The limit of 4000 leaves out the new cookie's prefix, equals sign and separator, which are 8
  // characters.
  expect(document.cookie.length).toBeLessThan(4100)
})
