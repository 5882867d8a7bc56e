/** Lists of [id, amount], the format of goods and attributes in tables. */
export type Pairs = readonly (readonly number[])[]

/** Returns the goods of a message as pairs. */
export function goodsPairs(
  goods: readonly { readonly gtid: number; readonly num: number }[],
): [gtid: number, count: number][] {
  return goods.map(({ gtid, num }) => [gtid, num])
}
