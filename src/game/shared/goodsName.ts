/**
 * Looks up an item's configured name; unknown ids give an empty string.
 */
export function goodsName(gtid = 0): string {
  return configGoods.getDataByKey(gtid)?.name ?? ""
}
