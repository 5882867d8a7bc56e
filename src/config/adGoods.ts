import type { Row } from "./Tables"

/** Returns the goods id of an ad's reward. Tables contain the id itself or a list that starts with it. */
export function adGoods(row: Row<"Ads"> | undefined): number {
  const [, goods] = row?.reward ?? []
  return Number(Array.isArray(goods) ? goods[0] : goods) || 0
}
