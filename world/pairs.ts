import type { KV } from "../build/generated/messages"

/** Lists of [id, amount]: that is how tables hold goods and attributes. */
export type Pairs = readonly (readonly number[])[]

/** Each id once, with all that there is of it. */
export function sumOf(pairs: Pairs): Map<number, number> {
  const sums = new Map<number, number>()
  for (const [id = 0, amount = 0] of pairs) sums.set(id, (sums.get(id) ?? 0) + amount)
  return sums
}

/** As messages tell them. */
export function pairsOf(amounts: ReadonlyMap<number, number> | Readonly<Record<number, number>>): KV[] {
  const entries: Iterable<readonly [number | string, number]> =
    amounts instanceof Map ? amounts : Object.entries(amounts)
  return [...entries].map(([k, v]) => ({ k: Number(k), v }))
}
