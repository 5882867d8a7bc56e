import type { EquipInfo } from "../../../../build/generated/messages"

const SHARE = 3
const IN_PERCENT = 2
/** The attribute that a total stands for lies so much above it. */
const TOTALS_BELOW = 1000

/** What pieces give together, by attribute. */
export function sumsOf(pieces: readonly EquipInfo[]): Map<number, number> {
  const sums = new Map<number, number>()
  for (const { base_attr, rand_attr } of pieces)
    for (const { k, v } of [...base_attr, ...rand_attr]) sums.set(k, (sums.get(k) ?? 0) + v)
  return sums
}

/** A share that no piece gives by itself follows from the total and the value it raises. */
export function amountOf(id: number, sums: ReadonlyMap<number, number>): number {
  const value = sums.get(id) ?? 0
  const { type, group, show_type } = configAttribute.getDataByKey(id)!
  if (value || type !== SHARE || !group) return value
  const [total, base] = [sums.get(group - TOTALS_BELOW) ?? 0, sums.get(group) ?? 0]
  return base ? ((total - base) / base) * (show_type === IN_PERCENT ? 10000 : 1) : 0
}
