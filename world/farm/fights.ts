import type { RoleSnapshot } from "../../build/generated/messages"
import { WHOLE } from "../../src/base/shares"
import { ChapterType } from "../../src/battle/enums"
import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { CropState } from "../../src/config/contract/farm"
import { snapshotOf } from "../character"
import { type Duel, fightDuel } from "../duels"
import { guildOf } from "../guilds/guilds"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import { farmBonus } from "./bonuses"
import type { Crop } from "./crops"
import { sendField } from "./fields"
import { Action, addLogEntry, addReport } from "./log"
import { endTheft } from "./thefts"

/** Seconds until a bot notices the thief on its field. */
const NOTICE_TIME = 60

interface Robbed {
  owner: Player
  land: number
  crop: Crop
}

/** Returns the field with this crop and thief, if the player may fight the thief. */
export function findRobbed(player: Player, cropId: number, robber: number): Robbed | undefined {
  const found = player.world.people.all
    .flatMap(robbedFields)
    .find(({ crop }) => crop.id === cropId && crop.robber === robber)
  return found && mayFight(player, found.owner, found.crop) ? found : undefined
}

export function robbedFields(owner: Player): Robbed[] {
  return Object.entries(owner.data("farm").lands).flatMap(([land, crop]) =>
    crop?.state === CropState.STEALING ? { owner, land: +land, crop } : [],
  )
}

/** Whether the player may fight: as the owner, a friend, a guild member, or on request, and only once per thief. */
function mayFight(player: Player, owner: Player, { robber, battle_list, share_list }: Crop): boolean {
  if (robber === player.id || battle_list.includes(player.id)) return false
  const guild = guildOf(player)
  const isNear = player.data("friend").friends.includes(owner.id) || (!!guild && guild === guildOf(owner))
  return player === owner || isNear || share_list.includes(player.id)
}

/** Calculates a fight against a thief. `onFought` runs before the result has any effects. */
export function fightThief(
  fighter: Player,
  { owner, land, crop }: Robbed,
  onFought?: (duel: Duel, thief: Player) => void,
): void {
  const thief = fighter.world.people.find(crop.robber)
  if (!thief) return
  crop.battle_list.push(fighter.id)
  const duel = fightDuel(fighter.world, ChapterType.Farm, fighterSnapshot(fighter, owner), snapshotOf(thief))
  onFought?.(duel, thief)
  for (const side of new Set([fighter, thief, owner])) addReport(side, fighter, thief, duel)
  if (duel.winner === fighter.id) {
    endTheft(owner, crop, false)
    addLogEntry(fighter, Action.DroveOff, thief, [crop.cfg_id])
    if (owner !== fighter) addLogEntry(owner, Action.Helped, fighter, [crop.cfg_id])
  }
  sendField(owner, land)
}

/** Returns the fighter's snapshot with the farm's attack bonus. */
function fighterSnapshot(fighter: Player, owner: Player): RoleSnapshot {
  const snapshot = snapshotOf(fighter)
  const attack = snapshot.attr_list.find(({ k }) => k === AttribDefine.att)
  if (attack) attack.v = Math.round(attack.v * (1 + farmBonus(owner, AttributeBonus.Attack) / WHOLE))
  return snapshot
}

/** Makes an online bot fight the thief on its field after a while. */
export function scheduleBotDefence(owner: Player, land: number, crop: Crop): void {
  if (!(owner instanceof Bot) || !owner.isOnline || !owner.habits.has(Habit.Duel)) return
  const { robber } = crop
  owner.world.after(NOTICE_TIME * (1 + (owner.number % 5)), () => {
    if (crop.state === CropState.STEALING && crop.robber === robber) fightThief(owner, { owner, land, crop })
  })
}
