import { FavorGroup, MarryRelationState } from "../src/config/contract/marriage"
import type { Row } from "../src/config/Tables"
import { bondOf } from "./bonds"
import type { Player } from "./Player"

export type Level = Row<"Favorability_level">

export function favorOf(player: Player, other: Player): number {
  return player.data("favor").scores[other.id] ?? 0
}

/** The level of the two, a row of `Favorability_level`. */
export function favorLevel(player: Player, other: Player): number {
  const levels = groupOf(player, other)
  return (levels.findLast(({ favorability }) => favorability <= favorOf(player, other)) ?? levels[0]!).level
}

/** The levels that the two can reach as they stand to each other now. */
export function groupOf(player: Player, other: Player): readonly Level[] {
  const bond = bondOf(player, other)
  const group =
    bond === MarryRelationState.Married
      ? FavorGroup.Married
      : bond === MarryRelationState.Single
        ? FavorGroup.Friends
        : FavorGroup.Together
  return (player.world.tables.Favorability_level.getDatas() ?? []).filter(({ level_group }) => level_group === group)
}

/** What the fondness of two adds to something, as parts of 10000, by the keys of `buff`. */
export function favorBonus(player: Player, other: Player, key: string): number {
  const { buff = [] } = player.world.tables.Favorability_level.getDataByKey(favorLevel(player, other)) ?? {}
  return buff.find(([name]) => name === key)?.[1] ?? 0
}
