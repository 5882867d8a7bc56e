import { afterEach, expect, it, vi } from "vitest"
import { frameCookies } from "./frameCookies"
import { pageStorage } from "./pageStorage"

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

it("keeps short texts for the next visit, and long ones only until the page closes", () => {
  vi.spyOn(console, "warn").mockImplementation(() => {})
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
  const first = pageStorage(frameCookies())
  first.set("account", "Zoë; a=b")
  first.set("gone", "1")
  first.remove("gone")
  expect(first.lasts?.()).toBe(true)
  first.set("update", "x")
  first.set("update", "x".repeat(5000))
  expect([first.get("update")?.length, first.lasts?.()]).toEqual([5000, false])

  const next = pageStorage(frameCookies())
  expect(["account", "gone", "update", "other"].map(next.get)).toEqual(["Zoë; a=b", null, null, null])
})
