import type { Beast } from "./ReverseDefine"

type Listed = Pick<Beast, "id" | "unlock_day" | "quality">

/** The player's own first, then those that can be had, then those of later days; among them the finest first. */
export function beastOrder<B extends Listed>(rows: readonly B[], isOwned: (id: number) => boolean, day: number): B[] {
  const classOf = ({ id, unlock_day }: Listed) => (isOwned(id) ? 1 : unlock_day > day ? 3 : 2)
  return [...rows].sort(
    (a, b) =>
      classOf(a) - classOf(b) ||
      (classOf(a) === 3 ? a.unlock_day - b.unlock_day : 0) ||
      b.quality - a.quality ||
      a.id - b.id,
  )
}
