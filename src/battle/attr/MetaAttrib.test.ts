/*
 * Checks how an attribute turns its base value, flat changes and multiplier into the value that is
 * read.
 */
import { expect, test } from "vitest"
import type { AttributeRow } from "../rows"
import { MetaAttrib } from "./MetaAttrib"

/**
 * By default a whole-number attribute without a cap, since an `up_limit` of 0 means none.
 */
function attrib(row: Partial<AttributeRow>, base?: number | string): MetaAttrib {
  const result = new MetaAttrib({ id: 1001, num_type: 1, up_limit: 0, ...row } as AttributeRow)
  result.baseValue = base
  return result
}

// The cap is in stored units and applies before the division: 8000 is cut to 5000, then read as
// 0.5.
test.each([
  ["a whole value is rounded down", {}, 99.99, 99],
  ["a value below 0 is rounded down", {}, -0.5, -1],
  ["a number given as text", {}, "120", 120],
  ["not a number", {}, "abc", 0],
  ["a fraction is read as such", { num_type: 2 }, 2500, 0.25],
  ["not a number, for a fraction", { num_type: 2 }, "abc", 1],
  ["no value, for a fraction", { num_type: 2 }, undefined, 1],
  ["a capped fraction", { num_type: 2, up_limit: 5000 }, 8000, 0.5],
])("%s", (_, row, base, value) => {
  expect(attrib(row, base).value).toBe(value)
})

// 115 * 1.2 = 138 and 115 * 1.4 = 161. Undoing must restore exactly 100, as a multiplier slightly
// below 1 could round down to 99.
test("flat changes apply before the multiplier, multipliers add up, and both can be undone", () => {
  const attack = attrib({}, 100)
  attack.addMultiples(0.2)
  expect(attack.value).toBe(120)
  attack.addValue(15)
  expect(attack.value).toBe(138)
  attack.addMultiples(0.2)
  expect(attack.value).toBe(161)
  attack.addMultiples(-0.4)
  attack.addValue(-15)
  expect(attack.value).toBe(100)
})

test("a copy doesn't follow later changes of the original", () => {
  const attack = attrib({}, 100)
  attack.addValue(10)
  const copy = new MetaAttrib(attack.config, attack)
  attack.addValue(5)
  expect([attack.value, copy.value]).toEqual([115, 110])
})
