/** Joins names, and counts those that are repeated: "The Radiant Star x2, The Radiant Moon". */
export function joinNames(names: readonly string[]): string {
  const counts = new Map<string, number>()
  for (const name of names) counts.set(name, (counts.get(name) ?? 0) + 1)
  return [...counts].map(([name, count]) => (count > 1 ? `${name} x${count}` : name)).join(", ")
}
