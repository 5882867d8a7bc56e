import type { ParkReport, RoleSnapshot } from "../../build/generated/messages"
import { MINUTE } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { COIN } from "../../src/config/contract/parking"
import { snapshotOf } from "../character"
import { type Duel, fightDuel, recordOf } from "../duels"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import { Entry, nameOf, note } from "./log"
import { earningsOf, type Stay, WHOLE } from "./stays"
import { beatenNow, sendCars, sendNews } from "./tell"

const CHAPTER = 100_001
/** In a snapshot: its health in parts of 10000, and the skill that it fights with besides its own. */
const [HEALTH, BUFF] = [2, 3]
/** Rows of `Park_pvp_debuff`, by whom they weaken. */
const [MOUNT, ROBBER] = [1, 2]
const MOST_TIRED = 5
/** A mount that was robbed is left alone for so long. */
const PEACE = 30 * MINUTE
const KEPT = 30

export interface Robbery {
  duel: Duel
  isWon: boolean
  /** Who has fought for the mount. */
  guard: Player
  /** Coins. */
  loot: number
}

/** How somebody fares in a yard where they have fought before. */
export function stateIn(player: Player, { type, master }: Pick<Stay, "type" | "master">) {
  const fought = player.data("parking").fights[`${type} ${master}`]
  const now = player.world.seconds()
  const isTired = !!fought && fought.until > now
  return {
    count: isTired ? fought.count : 0,
    until: isTired ? fought.until : 0,
    wornOut: fought && fought.wornOut > now ? fought.wornOut : 0,
  }
}

/** Lets somebody fight for a parked mount's coins. What was taken is the robber's once the fight was seen. */
export function rob(robber: Player, stay: Stay): Robbery {
  const { world } = robber
  const guard = world.people.find(stay.isGuarded ? stay.master : stay.owner)!
  const state = stateIn(robber, stay)
  const attacker = tire(robber, ROBBER, state.count, state.wornOut ? WHOLE / 2 : WHOLE)
  const defender = tire(guard, MOUNT, beatenNow(world, stay), stay.health)
  const duel = fightDuel(world, ChapterType.ParkPvp, CHAPTER, attacker, defender)
  const isWon = duel.winner === robber.id

  const now = world.seconds()
  const count = Math.min(state.count + 1, MOST_TIRED)
  const tired = world.tables.Park_pvp_debuff.getDataByKeys("num", count, "type", ROBBER)
  robber.data("parking").fights[`${stay.type} ${stay.master}`] = {
    count,
    until: now + (tired?.time ?? 0),
    wornOut: isWon ? 0 : now + (tired?.lose_cd ?? 0),
  }

  const coins = earningsOf(world, stay).find(([gtid]) => gtid === COIN)?.[1] ?? 0
  const loot = isWon ? Math.floor(coins * ConfigGlobal.park_steal_rate) : 0
  stay.stolen += loot
  stay.health = isWon ? WHOLE : Math.max(duel.left, 1)
  if (isWon) {
    stay.beaten = Math.min(beatenNow(world, stay) + 1, MOST_TIRED)
    stay.beatenUntil = now + (world.tables.Park_pvp_debuff.getDataByKeys("num", stay.beaten, "type", MOUNT)?.time ?? 0)
    stay.safeUntil = now + PEACE
  }
  report(robber, guard, stay, duel, loot)
  return { duel, isWon, guard, loot }
}

/** Somebody as they enter the fight, after so many others. */
function tire(player: Player, type: number, count: number, health: number): RoleSnapshot {
  const snapshot = snapshotOf(player)
  const skill = player.world.tables.Park_pvp_debuff.getDataByKeys("num", count, "type", type)?.skill_id
  snapshot.ext.push({ k: HEALTH, v: health })
  if (skill) snapshot.ext.push({ k: BUFF, v: skill })
  return snapshot
}

function report(robber: Player, guard: Player, stay: Stay, duel: Duel, loot: number): void {
  const owner = robber.world.people.find(stay.owner)!
  for (const player of new Set([robber, guard, owner]))
    if (!(player instanceof Bot)) keep(player, recordOf(duel, robber, guard, player !== robber))
  if (owner instanceof Bot) return
  // The entry leads to the yard where it happened; its words name the robber.
  const host = robber.world.people.find(stay.master) ?? robber
  note(owner, duel.winner === robber.id ? Entry.Robbed : Entry.Defended, stay, host, [nameOf(robber)], [[COIN, loot]])
  sendCars(owner)
  sendNews(owner)
}

function keep(player: Player, entry: ParkReport): void {
  const { reports } = player.data("parking")
  reports.push(entry)
  reports.splice(0, reports.length - KEPT)
}
