import type { LoadoutKind } from "./LoadoutKind"

/** Returns the owned skills or pets: recommended ones first, then by descending quality and level. */
export function bestOf(
  kind: Pick<LoadoutKind, "recommended" | "levelOf" | "qualityOf">,
  ids: readonly number[],
): number[] {
  const recommended = kind.recommended()
  return ids
    .filter(id => kind.levelOf(id))
    .sort(
      (a, b) =>
        Number(recommended.includes(b)) - Number(recommended.includes(a)) ||
        kind.qualityOf(b) - kind.qualityOf(a) ||
        kind.levelOf(b) - kind.levelOf(a) ||
        b - a,
    )
}
