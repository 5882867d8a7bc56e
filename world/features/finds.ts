/*
 * Runs events in which players find targets that unlock day by day, with a reward for each target
 * and another for the full set. The state of a target isn't stored: targetsOf derives it from the
 * found ids, the edition's times and the table. Both find and claim check that state, change the
 * player's edition record and return goods, which the caller must hand out. The client gets the
 * states on entering, on a new day and when an edition opens.
 */
import { DAY } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { FindState } from "../../src/config/contract/eventGames"
import { lastEdition, openEdition, termOf } from "../activities"
import { type GoodsPair, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    /** By activity: the found targets of this edition. */
    finds: Editions<{ found: number[]; isRewarded: boolean }>
  }
}

const types = [ActivityType.AutumnFind, ActivityType.FrogFind, ActivityType.SakuraFind]

/** Targets that are hidden on the client's screens while an event is open. */
export default feature({
  name: "finds",
  fresh: () => ({}),

  onEnter: sendAll,
  // A new day can unlock targets, so players with a session get the states again.
  onNewDay: player => player.session && sendAll(player),
  editions: { types, fresh: () => ({ found: [], isRewarded: false }), onOpen: sendTargets },

  // Returns the goods of a completed but unclaimed set instead of paying them out here. Other
  // activity types and incomplete sets give an empty list.
  claimRest(player, type) {
    const goods = types.includes(type) ? claim(player, type) : undefined
    if (!goods) return []
    sendTargets(player, type)
    return goods
  },

  requests: {
    "act.act_autumn_pig_info_c2s": (player, { act_type }) => sendTargets(player, act_type || ActivityType.AutumnFind),

    "act.act_autumn_pig_find_c2s"(player, { act_type, pig_id }) {
      if (refuseIfShut(player, act_type || ActivityType.AutumnFind)) return
      const type = act_type || ActivityType.AutumnFind
      // An id of 0 asks for the reward for the full set, and another id for a single target.
      const goods = pig_id ? find(player, type, pig_id) : claim(player, type)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("act.act_autumn_pig_find_s2c", { act_type: type, pig_id })
      reward(player, goods)
    },
  },
})

function targetsOf(player: Player, type: ActivityType) {
  const { world } = player
  const edition = lastEdition(world, type)
  const group = termOf(world, type)?.group_id
  const { found } = player.edition("finds", type)
  return world.tables.Moonfestival_search.rows
    .filter(row => row.type === type && row.group_id === group)
    .map(row => {
      // A target with open_time 1 unlocks when the edition opens, and one with 3 two days later.
      // The clock stops at the edition's show time, so nothing more unlocks after it.
      const isOpen = !!edition && Math.min(world.seconds(), edition.show) >= edition.open + (row.open_time - 1) * DAY
      return { id: row.id, reward: row.clue_reward, state: stateOf(found.includes(row.id), isOpen) }
    })
}

/**
 * Found comes first, so a found target keeps that state whatever the time.
 */
function stateOf(isFound: boolean, isOpen: boolean): FindState {
  return isFound ? FindState.Found : isOpen ? FindState.Findable : FindState.Locked
}

function find(player: Player, type: ActivityType, id: number): readonly GoodsPair[] | undefined {
  const target = targetsOf(player, type).find(other => other.id === id)
  // Unknown, locked and already found targets all stop here, so an id is stored at most once.
  if (target?.state !== FindState.Findable) return undefined
  player.edition("finds", type).found.push(id)
  return target.reward
}

/** Claims the reward for finding all targets. */
function claim(player: Player, type: ActivityType): readonly GoodsPair[] | undefined {
  const record = player.edition("finds", type)
  const targets = targetsOf(player, type)
  // The check for an empty list is needed because some is false for it, which would make a set
  // without targets count as complete.
  if (record.isRewarded || !targets.length || targets.some(({ state }) => state !== FindState.Found)) return undefined
  record.isRewarded = true
  if (type === ActivityType.AutumnFind) return ConfigGlobal.autumn_search_complete_reward
  return ConfigGlobal.act_search_complete_reward.find(([of]) => of === type)?.[1]
}

function sendAll(player: Player): void {
  for (const type of types) if (openEdition(player.world, type)) sendTargets(player, type)
}

function sendTargets(player: Player, act_type: ActivityType): void {
  player.send("act.act_autumn_pig_info_s2c", {
    act_type,
    total_reward_type: Number(player.edition("finds", act_type).isRewarded),
    pig_info: targetsOf(player, act_type).map(({ id, state }) => ({ id, state })),
  })
}
