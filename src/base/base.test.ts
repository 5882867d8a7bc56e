/*
 * Tests the basic helpers: rounding, limbs, byte buffers, event buses, pools, fixed steps, vectors
 * and the backup host. Most cases compare plain results, but some change shared state to do so.
 * The pool tests replace the clock of `workClock` and switch `CLIENT_TYPE` for a moment, and
 * others spy on `console.error` or on getters of `GlobalDefine`.
 */
import { describe, expect, it, vi } from "vitest"
import { BigNumber } from "./BigNumber"
import { ByteArray } from "./ByteArray"
import { onBackupHost } from "./backupHost"
import { EventInvoker } from "./EventInvoker"
import { FixMath } from "./FixMath"
import { GlobalDefine } from "./GlobalDefine"
import { ListPool } from "./ListPool"
import { ObjectPool } from "./ObjectPool"
import { FixedSteps, runSteps } from "./steps"
import { V2 } from "./V2"
import { workClock } from "./workClock"

describe("rounded numbers", () => {
  it.each([
    [1.23455, 1.2346],
    [1.23445, 1.2345],
    [-2.34565, -2.3457],
    [0.00005, 0.0001],
    [-0.00005, -0.0001],
    [0.00004999, 0],
    [0.1 + 0.2, 0.3],
  ])("%d becomes %d", (value, rounded) => {
    // `toBe` tells 0 from -0, so the sign of a zero matters here too.
    expect(FixMath.round(value)).toBe(rounded)
  })

  it("rounds down, clamps and interpolates", () => {
    // 2.99996 first becomes 3 and stays 3, while 2.99994 becomes 2.9999 and then 2. Negative
    // numbers go down as well, from -1.5 to -2.
    expect([2.99996, 2.99994, -1.5].map(FixMath.roundInt)).toEqual([3, 2, -2])
    // The limits are in the wrong order on purpose, as `clamp` swaps them.
    expect([5, -1, 11].map(x => FixMath.clamp(x, 10, 0))).toEqual([5, 0, 10])
    expect(FixMath.lerp(0, 10, 0.33333)).toBe(3.3333)
  })

  it("converts large numbers to limbs and back", () => {
    // 0 must still give one limb. 2,000,000,005 gives two, for 5 and 2, so the upper group has to
    // be scaled correctly.
    for (const value of [0, 7, 2_000_000_005, 123_456_789_012_345])
      expect(new BigNumber(BigNumber.toLimbs(value)).toNumber()).toBe(value)
  })
})

it("writes and reads more bytes than its initial size", () => {
  const bytes = new ByteArray()
  // Each round writes 27 bytes, 12 of them for the text, so the initial 32 bytes are exceeded in
  // the second round.
  for (let i = 0; i < 20; i++) {
    bytes.writeInt(-i)
    bytes.writeShort(i)
    bytes.writeByte(-1)
    bytes.writeFloat(0.5)
    bytes.writeString("Grüße 🐉")
  }
  bytes.compress()
  const copy = new ByteArray(bytes.buffer)
  copy.uncompress()
  // The expected integer is `0 - i` because `-i` would be -0 in the first round, which `toEqual`
  // doesn't accept for 0.
  for (let i = 0; i < 20; i++)
    expect([copy.readInt(), copy.readShort(), copy.readByte(), copy.readFloat(), copy.readString()]).toEqual([
      0 - i,
      i,
      -1,
      0.5,
      "Grüße 🐉",
    ])
  // At the end, only `readInt` returns 0. `readShort` throws an error.
  expect(copy.readInt()).toBe(0)
  expect(() => copy.readShort()).toThrow(RangeError)
})

describe("event buses", () => {
  it("calls all listeners once and in order, even if some fail, or are added or removed meanwhile", () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {})
    const bus = new EventInvoker("test")
    const calls: string[] = []
    const target = {
      name: "target",
      onEvent(this: { name: string }, value: string) {
        calls.push(this.name + value)
        // The listener removes itself and adds another during `emit`. The running `emit` keeps its
        // old list, so `late` is first called by the next one.
        bus.off("event", target.onEvent, target)
        bus.on("event", late)
      },
    }
    const late = () => calls.push("late")
    bus.on("event", () => {
      throw new Error("boom")
    })
    bus.on("event", target.onEvent, target)
    // The same function with the same target is added only once.
    bus.on("event", target.onEvent, target)
    // Another target object doesn't match, so this removes nothing.
    bus.off("event", target.onEvent, {})
    bus.emit("event", "!")
    expect(calls).toEqual(["target!"])
    bus.emit("event")
    expect(calls).toEqual(["target!", "late"])
    // The failing listener stays on the bus and logs one error for each of the two events.
    expect(log).toHaveBeenCalledTimes(2)
    bus.clear()
    expect(bus.has("event")).toBe(false)
  })
})

describe("pools", () => {
  class Thing {
    /**
     * A field, so that each object counts its own calls.
     */
    cacheDestroy = vi.fn()
  }
  const filled = (keep: number, count: number) => {
    // `false` keeps the pool out of `poolMgr`.
    const pool = new ObjectPool(Thing, keep, false)
    // All objects are allocated before the first is freed. Otherwise the pool would return the
    // same one again and again.
    const things = Array.from({ length: count }, () => pool.alloc())
    for (const thing of things) pool.free(thing)
    return { pool, things }
  }

  it("returns the object freed last, and ignores a second `free`", () => {
    const { pool, things } = filled(10, 2)
    pool.free(things[0]!)
    // This object never came from `alloc`, so it has no pool state and is ignored.
    pool.free(new Thing())
    expect(pool.length).toBe(2)
    expect(pool.alloc()).toBe(things[1])
  })

  it("removes at most ten objects, starting with those freed first", () => {
    // The clock stands still, so only the limit of ten objects and the number to keep end the
    // shrinking.
    workClock.now = () => 0
    const { pool, things } = filled(10, 25)
    pool.tryShrink()
    expect(pool.length).toBe(15)
    expect(things.map(thing => thing.cacheDestroy.mock.calls.length)).toEqual([
      ...Array(10).fill(1),
      ...Array(15).fill(0),
    ])
    // Only 5 of the 15 are above the 10 to keep, so fewer than ten go this time.
    pool.tryShrink()
    expect(pool.length).toBe(10)
    // A pool keeps at least one object, even if 0 is requested.
    const few = filled(0, 3).pool
    few.tryShrink()
    expect(few.length).toBe(1)
  })

  it("stops shrinking after a millisecond, except in programs that only verify fights", () => {
    let now = 0
    // Each call advances the clock by one millisecond. The start reads 0, the first check 1, which
    // is still allowed, and the second check 2, which stops after one object.
    workClock.now = () => now++
    const { pool } = filled(10, 25)
    pool.tryShrink()
    expect(pool.length).toBe(24)
    // Now the clock is ignored and the full ten objects go, from 24 to 14.
    GlobalDefine.CLIENT_TYPE = false
    pool.tryShrink()
    expect(pool.length).toBe(14)
    GlobalDefine.CLIENT_TYPE = true
  })

  it("throws an error when a list is freed twice", () => {
    const pool = new ListPool<number>()
    const list = pool.alloc()
    list.push(1)
    pool.free(list)
    expect(() => pool.free(list)).toThrow("The List is released even though it is in the pool")
    // The rejected second `free` adds nothing, and the list comes back empty.
    expect([pool.length, pool.alloc()]).toEqual([1, []])
  })
})

it.each([12, 30, 60, 144])("games run equally fast at %d frames a second, and skip the rest of a pause", rate => {
  const ticks = new FixedSteps(0.02)
  let count = 0
  let time = 0
  const advance = (dt: number) => {
    expect(dt).toBeLessThan(0.025)
    time += dt
  }
  // Simulates ten seconds. With ticks of 0.02 seconds, that makes about 500, and one more or less
  // is accepted for rounding.
  for (let i = 0; i < rate * 10; i++) {
    count += ticks.add(1 / rate)
    runSteps(1 / rate, advance)
  }
  expect(Math.abs(count - 500)).toBeLessThanOrEqual(1)
  expect(time).toBeCloseTo(10)
  // Of a pause of five seconds, only about 0.1 seconds are played.
  runSteps(5, advance)
  expect(time).toBeCloseTo(10.1)
  // Five seconds would be 250 ticks, but at most 6 may be returned.
  expect(ticks.add(5)).toBeLessThanOrEqual(6)
})

it("normalizes vectors except for the zero vector", () => {
  expect(new V2().normalize()).toEqual(new V2())
  expect(new V2(3, 4).normalize().length()).toBeCloseTo(1)
  expect(new V2(1, 0).signAngle(new V2(0, 1))).toBeCloseTo(Math.PI / 2)
})

// An address that is already on the backup host stays unchanged, although it contains the main
// host's name. So does one that has this name only in its path.
it.each([
  ["https://cdn.one/public/a", "cdn.one", "bak.cdn.one", "https://bak.cdn.one/public/a"],
  ["https://bak.cdn.one/public/a", "cdn.one", "bak.cdn.one", "https://bak.cdn.one/public/a"],
  ["http://localhost:8080/cdn.one", "cdn.one", "cdn.two", "http://localhost:8080/cdn.one"],
  ["https://cdn.one/a", "cdn.one", "none", "https://cdn.one/a"],
])("changes %s from host %s to %s: %s", (url, main, backup, expected) => {
  // The hosts are getters without setters, so they are replaced by spies instead of assignments.
  vi.spyOn(GlobalDefine, "REMOTE_PATH", "get").mockReturnValue(main)
  vi.spyOn(GlobalDefine, "REMOTE_BAK_PATH", "get").mockReturnValue(backup)
  expect(onBackupHost(url)).toBe(expected)
})
