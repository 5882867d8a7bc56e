import type { StealTarget } from "../../build/generated/messages"
import { DAY } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { CropState, EStealType } from "../../src/config/contract/farm"
import type { OpenFunction } from "../../src/config/contract/functions"
import type { Player } from "../Player"
import type { Bot } from "../people/Bot"
import { canBeStolen } from "./actions"
import { briefOf, nextChangeOf } from "./crops"
import { updateFarm } from "./fields"
import { Action } from "./log"

/** The number of farms that a search finds. */
const [, FARMS] = ConfigGlobal.farm_steal_research
/** The player's thieves are listed for this number of days, and at most this number of them. */
const [DAYS, ENEMIES] = ConfigGlobal.farm_steal_enemy[0]

/** Returns the state of a farm for a thief, and the server time in seconds at which it changes. */
export function theftStateOf(thief: Player, owner: Player): { state: EStealType; time: number } {
  updateFarm(owner)
  const theft = thief.data("farm").thefts.find(({ farm }) => farm === owner.id)
  if (theft) return { state: EStealType.Stealing, time: theft.end }
  const crops = Object.values(owner.data("farm").lands).flatMap(crop => crop ?? [])
  if (crops.some(crop => canBeStolen(thief, crop))) return { state: EStealType.Steal, time: 0 }
  const growing = crops.filter(({ state }) => state === CropState.GROWING).map(nextChangeOf)
  return growing.length
    ? { state: EStealType.Growing, time: Math.min(...growing) }
    : { state: EStealType.None, time: 0 }
}

export function targetOf(thief: Player, owner: Player): StealTarget {
  const { id, name, level, head } = briefOf(owner)
  return { id, name, level, head, ...theftStateOf(thief, owner) }
}

/**
 * Returns the role ids of owners whose farms are offered for theft: of similar strength, not offered before, and those
 * with ripe crops first. `opensAt` is the function that unlocks the farm.
 */
export function searchFarms(player: Player, before: readonly number[], opensAt: OpenFunction): number[] {
  const hasFarm = (member: Bot) => member.levelsSince(opensAt) > 0
  const { people } = player.world
  // In a new realm few bots have a farm. The strongest of the others train until they have one.
  const novices = people.near(player, Number.POSITIVE_INFINITY, member => !hasFarm(member))
  novices.sort((a, b) => b.saved.level - a.saved.level)
  const known = people.near(player, 2 * FARMS, hasFarm).length
  for (const novice of novices.slice(0, 2 * FARMS - known)) while (!hasFarm(novice) && novice.train());
  const found = people
    .near(player, 12, hasFarm)
    .filter(({ id }) => !before.includes(id))
    .map(owner => ({ id: owner.id, ...theftStateOf(player, owner) }))
  const isRipe = ({ state }: { state: EStealType }) => Number(state === EStealType.Steal)
  return found
    .sort((a, b) => isRipe(b) - isRipe(a))
    .slice(0, FARMS)
    .map(({ id }) => id)
}

/** Returns the players who have stolen from the player in the last DAYS days, the latest first. */
export function enemiesOf(player: Player): Player[] {
  const since = player.world.seconds() - DAYS * DAY
  const thefts = player.data("farm").log.filter(({ action_id, time }) => action_id === Action.Robbed && time > since)
  const ids = [...new Set(thefts.map(({ role_id }) => role_id))].slice(0, ENEMIES)
  return ids.flatMap(id => player.world.people.find(id) ?? [])
}
