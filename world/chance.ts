/** One of the entries; twice the weight comes up twice as often. */
export function pickBy<T>(list: readonly T[], weightOf: (entry: T) => number): T {
  let at = Math.random() * list.reduce((sum, entry) => sum + weightOf(entry), 0)
  for (const entry of list) {
    at -= weightOf(entry)
    if (at < 0) return entry
  }
  return list[0]!
}
