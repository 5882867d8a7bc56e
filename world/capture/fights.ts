/*
 * Settles a fight over a captive and keeps the players' reports of it. The outcome is applied
 * first, then each participant who isn't a bot gets a record and a new count of unseen ones.
 * Records live in the player's "capture" data, which custody and income also use.
 */
import type { CaptureVideoInfo, RoleSnapshot } from "../../build/generated/messages"
import { ChapterType } from "../../src/battle/enums"
import { CombatType } from "../../src/config/contract/capture"
import { RoleRedPointSystemEnum } from "../../src/config/contract/character"
import { FighterExt } from "../../src/config/contract/fighters"
import { UNSEEN } from "../../src/config/contract/fights"
import { CaptureRed } from "../../src/config/contract/redDots"
import { snapshotOf } from "../character"
import { type Duel, fightDuel, recordOf } from "../duels"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import { captivesOf, masterOf } from "./captivity"
import { capture, release } from "./custody"

const MAX_RECORDS = 30

/** Fights for a character against its captor, or itself if it is free, and captures or frees it after a victory. */
export function fightFor(fighter: Player, cause: CombatType, prize: Player) {
  const { world } = fighter
  // A captive is defended by its captor, a free character by itself.
  const rival = masterOf(prize) ?? prize
  const duel = fightDuel(world, ChapterType.Slave, weakenedSnapshot(fighter), weakenedSnapshot(rival))
  if (duel.winner === fighter.id) {
    if (cause === CombatType.Help || prize === fighter) release(prize)
    else capture(prize, fighter)
  }
  // The set prevents double reports: rival and prize are the same player when the prize was free,
  // fighter and prize when a captive fights for itself.
  for (const player of new Set([fighter, rival, prize]))
    if (!(player instanceof Bot)) report(player, fighter, rival, duel)
  return { duel, rival }
}

/** Returns the character's state for the fight. Captors get a weakening skill. */
function weakenedSnapshot(player: Player): RoleSnapshot {
  const snapshot = snapshotOf(player)
  // Counted before the outcome is applied, so a prize won in this fight doesn't weaken its new
  // captor yet. Without a row for that number, no skill is added.
  const skill = player.world.tables.Capture_slave_pvp_debuff.getDataByKey(captivesOf(player).length)?.skill_id
  if (skill) snapshot.ext.push({ k: FighterExt.Buff, v: skill })
  return snapshot
}

function report(player: Player, fighter: Player, rival: Player, duel: Duel): void {
  const { records } = player.data("capture")
  records.push(recordOf(duel, fighter, rival, player !== fighter))
  // Drops the oldest records: with 31, one goes. Below the limit the count is negative, which
  // `splice` treats as 0.
  records.splice(0, records.length - MAX_RECORDS)
  sendRecordDot(player)
}

function isNew({ ext }: CaptureVideoInfo): boolean {
  return ext.some(({ k, v }) => k === UNSEEN && v === 1)
}

export function sendRecordDot(player: Player): void {
  const num = player.data("capture").records.filter(isNew).length
  player.send("role.role_red_point_change_s2c", {
    red_point_info: { system: RoleRedPointSystemEnum.System_Slave, detail_list: [{ module: CaptureRed.Reports, num }] },
  })
}
