const SHARE = 3
const PERCENTAGE = 2
/** Totals have the ids of their attributes less this. */
const TOTALS_BELOW = 1000

/** An attribute's own value; for a share without one, what the total has over the value that it raises. */
export function attributeAmount(id: number, values: ReadonlyMap<number, number>): number {
  const value = values.get(id) ?? 0
  const { type, group, show_type } = configAttribute.getDataByKey(id)!
  if (value || type !== SHARE || !group) return value
  const base = values.get(group) ?? 0
  const total = values.get(group - TOTALS_BELOW) ?? 0
  const share = base ? (total - base) / base : 0
  return show_type === PERCENTAGE ? Math.round(share * 10000) : share
}
