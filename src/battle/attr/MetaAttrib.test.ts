import { expect, test } from "vitest"
import type { AttributeRow } from "../rows"
import { MetaAttrib } from "./MetaAttrib"

function attrib(row: Partial<AttributeRow>, base?: number | string): MetaAttrib {
  const made = new MetaAttrib({ id: 1001, num_type: 1, up_limit: 0, ...row } as AttributeRow)
  made.baseValue = base
  return made
}

test.each([
  ["a plain number", {}, 99.99, 99],
  ["below 0", {}, -0.5, -1],
  ["a number as text", {}, "120", 120],
  ["no number", {}, "abc", 0],
  ["a fraction", { num_type: 2 }, 2500, 0.25],
  ["no number as a fraction", { num_type: 2 }, "abc", 1],
  ["nothing as a fraction", { num_type: 2 }, undefined, 1],
  ["a capped fraction", { num_type: 2, up_limit: 5000 }, 8000, 0.5],
])("%s", (_, row, base, value) => {
  expect(attrib(row, base).value).toBe(value)
})

test("plain changes count before multiples, multiples add up, and both can be taken back", () => {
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

test("a copy goes its own way", () => {
  const attack = attrib({}, 100)
  attack.addValue(10)
  const copy = new MetaAttrib(attack.config, attack)
  attack.addValue(5)
  expect([attack.value, copy.value]).toEqual([115, 110])
})
