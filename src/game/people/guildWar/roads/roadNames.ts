import { Texts } from "../../../../../build/generated/texts"
import { GvGLine } from "../GvGDefine"

const firstOf = { [GvGLine.Own]: Texts.UpperRoad, [GvGLine.Enemy]: Texts.EnemiesUpperRoad }

/** What a road is called, from either end. */
export function roadName(road: number, side = GvGLine.Own): string {
  return GetLanguage(firstOf[side] + road - 1)
}
