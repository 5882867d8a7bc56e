import type { Cell, conditionKinds } from "../src/config/columns"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import { Renewal } from "../src/config/contract/malls"
import { editionsOf, openEdition, stateOf, termOf } from "./activities"
import { functionsOf } from "./features/role"
import { guildOf } from "./guilds/guilds"
import type { Player } from "./Player"
import { Refusal, refuse } from "./refuse"
import { refuseIfShut } from "./refuseIfShut"
import type { World } from "./World"

/** Whether a table row's condition is met, such as an open function, the server's day, or a running event. */
export function isMet(player: Player, [of, what, more]: readonly Cell[]): boolean {
  const { world } = player
  const kind = of as keyof typeof conditionKinds | undefined
  if (kind === undefined) return true
  if (kind === 1 || kind === "openfunc") return functionsOf(player).includes(Number(what))
  if (kind === "open_day") return world.openDay() >= Number(what) && world.openDay() <= Number(more)
  if (kind === "guild_level") return (guildOf(player)?.level ?? 0) >= Number(what)
  if (kind === "activity_open") return !!openEdition(world, Number(what))
  // Bundles of the couple's pass. Some need a partner.
  if (kind === "fairybattlepass") return !more || player.edition("partners", ActivityType.Qixi).partner > 0
  if (kind !== "activity_group" && kind !== "act_type") {
    // The compiler reports kinds that are missing above. Tables of another build can still have others.
    kind satisfies never
    return false
  }
  const event = Number(what)
  const edition = editionsOf(world)[event]
  // Rewards can still be spent while the event shows its results.
  if (!edition || stateOf(edition, world.seconds()) < ActivityState.Open) return false
  if (kind === "activity_group") return termOf(world, event)?.group_id === more
  const [first, last] = more as readonly number[]
  return first! <= edition.round && edition.round <= last!
}

/** If a condition isn't met, sends the reason to the player and returns true. */
export function refuseIfUnmet(player: Player, conditions: readonly (readonly Cell[])[]): boolean {
  const obstacle = conditions.find(condition => !isMet(player, condition))
  if (!obstacle) return false
  const [kind, what] = obstacle
  const event = kind === "activity_open" ? Number(what) : eventOf(obstacle)
  if (!event || !refuseIfShut(player, event)) refuse(player, Refusal.NotOpen)
  return true
}

/** Returns the number of the current day, week or edition. A row's limit is reset when it changes. */
export function periodOf(world: World, renewal: Renewal, condition: readonly Cell[] = []): number {
  if (renewal === Renewal.Daily) return world.day()
  if (renewal === Renewal.Weekly) return world.week()
  return editionsOf(world)[eventOf(condition)]?.round ?? 0
}

/** Returns the activity that a condition names. 0: none. */
function eventOf([kind, type]: readonly Cell[]): number {
  return kind === "activity_group" || kind === "act_type" ? Number(type) : 0
}
