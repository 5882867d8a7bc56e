import type { Pairs } from "../../../config/pairs"

/** Returns whether the player owns all of the goods. Returns false for an empty list: there is nothing to buy. */
export function ownsAll(costs: Pairs = []): boolean {
  const bag = ISN("BagModel")
  return costs.length > 0 && costs.every(([gtid = 0, num = 0]) => bag.getGoodsCountByGoodsGtid(gtid) >= num)
}
