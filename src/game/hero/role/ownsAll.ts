/** Whether the player has every one of the goods. Nothing to pay is nothing to buy. */
export function ownsAll(costs: readonly (readonly number[])[] = []): boolean {
  const bag = ISN("BagModel")
  return costs.length > 0 && costs.every(([gtid = 0, num = 0]) => bag.getGoodsCountByGoodsGtid(gtid) >= num)
}
