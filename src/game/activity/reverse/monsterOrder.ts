import type { Monster } from "./ReverseDefine"

type Listed = Pick<Monster, "id" | "unlock_day" | "quality">

/** Sorts unlocked monsters first, then available ones, then those of later days. Higher qualities come first. */
export function monsterOrder<M extends Listed>(rows: readonly M[], isOwned: (id: number) => boolean, day: number): M[] {
  const groupOf = ({ id, unlock_day }: Listed) => (isOwned(id) ? 1 : unlock_day > day ? 3 : 2)
  return [...rows].sort(
    (a, b) =>
      groupOf(a) - groupOf(b) ||
      (groupOf(a) === 3 ? a.unlock_day - b.unlock_day : 0) ||
      b.quality - a.quality ||
      a.id - b.id,
  )
}
