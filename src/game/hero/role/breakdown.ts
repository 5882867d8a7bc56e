import type { Messages } from "../../../../build/generated/messages"
import { getOrAdd } from "../../../base/getOrAdd"
import { SHARE_TYPE } from "../../../config/contract/character"
import type { Pair } from "../../shared/attributes/comparison"

type Reply = Messages["role.role_sp_cmp_s2c"]

/** A line of the breakdown: the total of an attribute, or the part from one source. */
export interface Line extends Pair {
  /** A key of `Attr_source`. 0: the line is a total. */
  source: number
}

/** Percentage bonuses and the two attributes that each consists of. */
const madeOf: Readonly<Record<number, readonly number[]>> = {
  3001: [2001, 2002],
  3002: [2003, 2004],
  3003: [2007, 2021],
  3024: [2005, 2006],
}
/** Final values and the battle attributes under which they are broken down. */
const baseOf: Readonly<Record<number, number>> = { 1: 1001, 2: 1002, 3: 1003, 24: 1024 }

/** Returns the parts of an attribute for both players, by attribute and source. */
export function breakDown(id: number, reply: Reply): Line[] {
  const anchor = baseOf[id] ?? id
  const shown = new Set(
    (madeOf[anchor] ?? [anchor]).filter(part => part === anchor || configAttribute.getDataByKey(part)),
  )
  for (const row of configAttribute.getDataByList("group", anchor) ?? []) if (row.type !== SHARE_TYPE) shown.add(row.id)

  const totals = new Map<number, Pair>()
  const total = (part: number) => getOrAdd(totals, part, () => ({ id: part, me_val: 0, other_val: 0 }))
  for (const { k, v } of reply.my_attr) if (shown.has(k)) total(k).me_val = v
  for (const { k, v } of reply.target_attr) if (shown.has(k)) total(k).other_val = v

  const sources = new Map<number, Map<number, Line>>()
  const lineOf = (part: number, source: number) =>
    getOrAdd(
      getOrAdd(sources, part, () => new Map<number, Line>()),
      source,
      () => ({ id: part, source, me_val: 0, other_val: 0 }),
    )
  for (const { type, attr_list } of reply.my_system_sp)
    for (const { k, v } of attr_list) if (totals.has(k)) lineOf(k, type).me_val = v
  for (const { type, attr_list } of reply.target_system_sp)
    for (const { k, v } of attr_list) if (totals.has(k)) lineOf(k, type).other_val = v

  return [...totals.values()]
    .sort((a, b) => a.id - b.id)
    .flatMap(pair => {
      const lines = [...(sources.get(pair.id)?.values() ?? [])].sort(
        (a, b) => orderOf(b.source) - orderOf(a.source) || a.source - b.source,
      )
      if (totals.size < 2) return lines
      // The total of the requested attribute is the sum of its sources.
      const isSum = pair.id === anchor && lines.length > 0
      const head = isSum ? { id: pair.id, me_val: sum(lines, "me_val"), other_val: sum(lines, "other_val") } : pair
      return [{ ...head, source: 0 }, ...lines]
    })
}

function orderOf(source: number): number {
  return configAttr_source.getDataByKey(source)?.order ?? 0
}

function sum(lines: readonly Line[], side: "me_val" | "other_val"): number {
  return lines.reduce((total, line) => total + line[side], 0)
}
