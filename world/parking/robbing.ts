/*
 * Settles a robbery from start to end. `rob` builds a snapshot of each side with its debuff and
 * health, lets them fight, then writes the result to the robber's record for this car park and to
 * the stay. Reports and log entries come last, because the messages sent with them show the
 * updated stay.
 */
import type { ParkReport, RoleSnapshot } from "../../build/generated/messages"
import { MINUTE } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ChapterType } from "../../src/battle/enums"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { FighterExt } from "../../src/config/contract/fighters"
import { COIN, DebuffType, ParkKind } from "../../src/config/contract/parking"
import { snapshotOf } from "../character"
import { type Duel, fightDuel, recordOf } from "../duels"
import type { Player } from "../Player"
import { sumOf } from "../pairs"
import { Bot } from "../people/Bot"
import { addLogEntry, LogAction, nameArgument } from "./log"
import { beatenNow, sendCars, sendUnread } from "./messages"
import { earningsOf, type Stay } from "./stays"

/**
 * Caps both the robber's count and the stay's `beaten`, which are also the `num` looked up in
 * `Park_pvp_debuff`.
 */
const MAX_COUNT = 5
/** Seconds after a robbery in which the mount can't be robbed again. */
const PROTECTION = 30 * MINUTE
const MAX_REPORTS = 30

/** Returns the robber's debuff in a car park. Times are in server seconds; 0 for none. */
export function debuffIn(player: Player, { type, master }: Pick<Stay, "type" | "master">) {
  // An expired record stays stored, so its times decide what counts. `until` and `wornOut` run out
  // separately: the count can be back at 0 while the robber is still worn out.
  const record = player.data("parking").fights[`${type} ${master}`]
  const now = player.world.seconds()
  const isActive = !!record && record.until > now
  return {
    count: isActive ? record.count : 0,
    until: isActive ? record.until : 0,
    wornOut: record && record.wornOut > now ? record.wornOut : 0,
  }
}

/** Runs the fight for a parked mount's coins. The caller gives the loot, a number of coins, to the robber. */
export function rob(robber: Player, stay: Stay) {
  const { world } = robber
  // In a guarded stay the host of the car park fights instead of the mount's owner.
  const guard = world.people.find(stay.isGuarded ? stay.master : stay.owner)!
  // Must be read before the record is overwritten below, as the new count builds on it.
  const state = debuffIn(robber, stay)
  const attacker = fighterOf(robber, DebuffType.Robber, state.count, state.wornOut ? WHOLE / 2 : WHOLE)
  const defender = fighterOf(guard, DebuffType.Guard, beatenNow(world, stay), stay.health)
  // The host's decorations help whoever defends, even a guest. This changes the snapshot, so it
  // has to precede the fight.
  if (stay.type === ParkKind.Private) strengthen(defender, world.people.find(stay.master)!)
  const duel = fightDuel(world, ChapterType.ParkPvp, attacker, defender)
  const isWon = duel.winner === robber.id

  const now = world.seconds()
  // Rises after a win or a loss alike. An expired count restarts at 1, and 5 stays 5.
  const count = Math.min(state.count + 1, MAX_COUNT)
  const debuff = world.tables.Park_pvp_debuff.getDataByKeys("num", count, "type", DebuffType.Robber)
  robber.data("parking").fights[`${stay.type} ${stay.master}`] = {
    count,
    until: now + (debuff?.time ?? 0),
    wornOut: isWon ? 0 : now + (debuff?.lose_cd ?? 0),
  }

  const coins = earningsOf(world, stay).find(([gtid]) => gtid === COIN)?.[1] ?? 0
  const loot = isWon ? Math.floor(coins * ConfigGlobal.park_steal_rate) : 0
  stay.stolen += loot
  // After a successful robbery the next defender starts with full health. Otherwise the damage
  // carries over, but at least 1 remains.
  stay.health = isWon ? WHOLE : Math.max(duel.left, 1)
  if (isWon) {
    // Must come before `beatenUntil` is renewed: an expired count of 3 gives 1 here, but would
    // give 4 if the new time were already set.
    stay.beaten = Math.min(beatenNow(world, stay) + 1, MAX_COUNT)
    stay.beatenUntil =
      now + (world.tables.Park_pvp_debuff.getDataByKeys("num", stay.beaten, "type", DebuffType.Guard)?.time ?? 0)
    stay.safeUntil = now + PROTECTION
  }
  report(robber, guard, stay, duel, loot)
  return { duel, guard, loot }
}

/** Returns the snapshot of a fighter with the debuff of `count` recent fights. */
function fighterOf(player: Player, type: DebuffType, count: number, health: number): RoleSnapshot {
  // Health and debuff travel as extra pairs of the snapshot. If the table has no row for `count`,
  // no debuff is added.
  const snapshot = snapshotOf(player)
  const skill = player.world.tables.Park_pvp_debuff.getDataByKeys("num", count, "type", type)?.skill_id
  snapshot.ext.push({ k: FighterExt.HealthShare, v: health })
  if (skill) snapshot.ext.push({ k: FighterExt.Buff, v: skill })
  return snapshot
}

/** Adds the battle bonuses of the decorations in a car park to a defender. */
function strengthen({ attr_list }: RoleSnapshot, master: Player): void {
  const { Parking_design } = master.world.tables
  const bonuses = sumOf(
    Object.entries(master.data("parking").skins).flatMap(
      ([id, level]) => Parking_design.getDataByKeys("id", +id, "level", level)?.pvp_effect ?? [],
    ),
  )
  // Bonuses are shares of `WHOLE`: a sum of a tenth of it turns 200 into 220. Attributes that the
  // fighter lacks aren't added.
  for (const attribute of attr_list)
    attribute.v = Math.round(Number(attribute.v) * (1 + (bonuses.get(attribute.k) ?? 0) / WHOLE))
}

function report(robber: Player, guard: Player, stay: Stay, duel: Duel, loot: number): void {
  const owner = robber.world.people.find(stay.owner)!
  // The set gives an owner who defends alone one report instead of two.
  for (const player of new Set([robber, guard, owner]))
    if (!(player instanceof Bot)) addReport(player, recordOf(duel, robber, guard, player !== robber))
  if (owner instanceof Bot) return
  const action = duel.winner === robber.id ? LogAction.Robbed : LogAction.Defended
  // The entry goes to the owner even if the host fought. After a successful defence `loot` is 0.
  addLogEntry(owner, action, stay, nameArgument(robber), [[COIN, loot]])
  sendCars(owner)
  sendUnread(owner)
}

function addReport(player: Player, entry: ParkReport): void {
  const { reports } = player.data("parking")
  reports.push(entry)
  // Drops the oldest reports: 31 entries lose one. Below the limit the count is negative and
  // `splice` removes nothing.
  reports.splice(0, reports.length - MAX_REPORTS)
}
