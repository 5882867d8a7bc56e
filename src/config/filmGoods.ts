import type { Row } from "./Tables"

/** What a film gives. Tables tell the goods by themselves or as a list that begins with them. */
export function filmGoods(row: Row<"Ads"> | undefined): number {
  const [, goods] = row?.reward ?? []
  return Number(Array.isArray(goods) ? goods[0] : goods) || 0
}
