import { GvGLine } from "../GvGDefine"

const firstOf = { [GvGLine.Own]: 200387, [GvGLine.Enemy]: 200403 }

/** What a road is called, from either end. */
export function roadName(road: number, side = GvGLine.Own): string {
  return GetLanguage(firstOf[side] + road - 1)
}
