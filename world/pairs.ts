import type { KV } from "../build/generated/messages"
import type { Pairs } from "../src/config/pairs"

/** Adds up the amounts of each id. */
export function sumOf(pairs: Pairs): Map<number, number> {
  const sums = new Map<number, number>()
  for (const [id = 0, amount = 0] of pairs) sums.set(id, (sums.get(id) ?? 0) + amount)
  return sums
}

/** Converts amounts by id to the format of messages. */
export function pairsOf(amounts: ReadonlyMap<number, number> | Readonly<Record<number, number>>): KV[] {
  const entries: Iterable<readonly [number | string, number]> =
    amounts instanceof Map ? amounts : Object.entries(amounts)
  return [...entries].map(([k, v]) => ({ k: Number(k), v }))
}
