/*
 * Runs pageStorage on a Map whose methods fail, in one case only for writing and in the other for
 * all access. The same steps must give the same results in both, because failed changes are held
 * in memory.
 */
import { expect, it, vi } from "vitest"
import { pageStorage } from "./pageStorage"

it.each([
  ["is full", "setItem"],
  ["is blocked", "getItem"],
])("keeps texts in memory when the storage %s, and logs it once", (_, failing) => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {})
  const kept = new Map([["old", "1"]])
  const fail = () => {
    throw new Error("QuotaExceededError")
  }
  const storage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, value),
    removeItem: (key: string) => void kept.delete(key),
  }
  Object.assign(storage, failing === "getItem" ? { getItem: fail, setItem: fail, removeItem: fail } : { setItem: fail })
  const texts = pageStorage(storage)
  expect(texts.lasts?.()).toBe(true)
  texts.set("old", "2")
  texts.set("new", "3")
  expect(["old", "new"].map(texts.get)).toEqual(["2", "3"])
  expect(texts.lasts?.()).toBe(false)
  // A full storage still removes the old "1". A blocked one can't, so null is held for the key.
  texts.remove("old")
  expect(texts.get("old")).toBeNull()
  expect(warn).toHaveBeenCalledTimes(1)
  warn.mockRestore()
})
