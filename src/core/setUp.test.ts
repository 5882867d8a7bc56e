/*
 * Checks how singletons are created, stored and created again, and how exceptions are collected.
 * `setUp` runs once before all tests, which then work on the same global registry, so singletons
 * made in one test can still exist in the next.
 */
import { beforeAll, describe, expect, it, vi } from "vitest"
import { GlobalDefine } from "../base/GlobalDefine"
import { printLogException } from "../base/log"
import { destroyIS, instantiates, resetNewIS } from "./globals"
import { setUp } from "./setUp"

class First {
  clear = vi.fn()
}
class Second {
  /**
   * Created while `Second` is still being constructed, so `First` comes before `Second` in
   * `instantiates`.
   */
  first = IS(First)
}
class Failing {
  static attempts = 0
  constructor() {
    // Only the first attempt throws, which lets the test show that a failure doesn't block a later
    // creation.
    if (++Failing.attempts === 1) throw new Error("not yet")
  }
}

declare global {
  interface Singletons {
    First: First
  }
}

beforeAll(() => {
  vi.spyOn(console, "error").mockImplementation(() => {})
  setUp()
})

describe("singletons", () => {
  it("creates one instance of a class on first use", () => {
    expect(IS(Second, false)).toBeUndefined()
    const second = IS(Second)
    expect(IS(Second)).toBe(second)
    expect(second.first).toBe(IS(First))
    expect(instantiates.slice(-2)).toEqual([First, Second])
  })

  it("stores nothing when a constructor throws an error", () => {
    expect(() => IS(Failing)).toThrow("not yet")
    expect(IS(Failing, false)).toBeUndefined()
    expect(IS(Failing)).toBeInstanceOf(Failing)
  })

  it("returns a registered singleton by name", () => {
    ISInclude.First = First
    expect(ISN("First")).toBe(IS(First))
  })

  it("creates all singletons again in the same order", () => {
    const old = IS(First)
    const order = [...instantiates]
    resetNewIS()
    expect(old.clear).toHaveBeenCalledOnce()
    expect(IS(First, false)).not.toBe(old)
    expect(instantiates).toEqual(order)
    destroyIS()
    expect(IS(First, false)).toBeUndefined()
    resetNewIS()
  })
})

describe("exceptions", () => {
  it("stores the last fifty and reports all of them", () => {
    const apmlog = vi.fn()
    Object.assign(globalThis, { loginControl: { apmlog } })
    const error = new Error("boom")
    error.stack = undefined
    // These are 51 calls for 50 places: `tag0` drops out, and `tag1` becomes the first entry.
    for (let i = 0; i <= 50; i++) printLogException(error, `tag${i}`)
    expect(printLogListInfo).toHaveLength(50)
    expect(printLogListInfo[0]).toBe("tag1 \n Error: boom")
    expect(apmlog).toHaveBeenLastCalledWith(6001, "ver: 9.0.2 tag50 Error: boom")

    GlobalDefine.VERSION = "8.1"
    // With version 8.1 the exception is still reported, as call 52, but not added to the list.
    printLogException(error)
    expect(printLogListInfo.at(-1)).toContain("tag50")
    expect(apmlog).toHaveBeenCalledTimes(52)
    GlobalDefine.VERSION = "9.0.2"
    Reflect.deleteProperty(globalThis, "loginControl")
  })
})
