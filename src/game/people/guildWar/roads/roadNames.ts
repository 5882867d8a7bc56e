import { Texts } from "../../../../../build/generated/texts"
import { GvGLine } from "../../../../config/contract/guildWar"

const firstOf = { [GvGLine.Own]: Texts.UpperRoad, [GvGLine.Enemy]: Texts.EnemiesUpperRoad }

/** Returns the name of a road for the own or the enemy's line-up. */
export function roadName(road: number, side = GvGLine.Own): string {
  return GetLanguage(firstOf[side] + road - 1)
}
