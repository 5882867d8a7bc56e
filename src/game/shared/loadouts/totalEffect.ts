import type { LoadoutKind } from "./LoadoutKind"

/** Returns the total bonus for owning these skills or pets, in per cent. */
export function totalEffect(kind: Pick<LoadoutKind, "levelOf" | "ownEffect">, ids: readonly number[]): number {
  const sums = new Map<number, number>()
  for (const id of ids) {
    const level = kind.levelOf(id)
    for (const [attribute = 0, value = 0] of level ? kind.ownEffect(id, level) : [])
      sums.set(attribute, (sums.get(attribute) ?? 0) + value)
  }
  return (sums.get(Math.min(...sums.keys())) ?? 0) / 100
}
