import { FavorGroup, MarryRelationState } from "../src/config/contract/marriage"
import type { Row } from "../src/config/Tables"
import { bondOf } from "./bonds"
import type { Player } from "./Player"

export type Level = Row<"Favorability_level">

export function favorOf(player: Player, other: Player): number {
  return player.data("favor").scores[other.id] ?? 0
}

/** Returns the affection level of two players: the key of `Favorability_level`. */
export function favorLevel(player: Player, other: Player): number {
  const levels = groupOf(player, other)
  return (levels.findLast(({ favorability }) => favorability <= favorOf(player, other)) ?? levels[0]!).level
}

/** Returns the levels that two players can reach in their current relationship. */
export function groupOf(player: Player, other: Player): readonly Level[] {
  const bond = bondOf(player, other)
  const group =
    bond === MarryRelationState.Married
      ? FavorGroup.Married
      : bond === MarryRelationState.Single
        ? FavorGroup.Friends
        : FavorGroup.Together
  return player.world.tables.Favorability_level.rows.filter(({ level_group }) => level_group === group)
}

/** Returns the bonus of two players' affection level, in ten-thousandths. `key` names an entry of `buff`. */
export function favorBonus(player: Player, other: Player, key: string): number {
  const { buff = [] } = player.world.tables.Favorability_level.getDataByKey(favorLevel(player, other)) ?? {}
  return buff.find(([name]) => name === key)?.[1] ?? 0
}
