/*
 * Runs a theft from start to finish, keeping two records in step: the crop on the owner's farm and
 * the `Theft` in the thief's data. `beginTheft` writes both, and they are matched later by crop id
 * and by the crop's `robber`. `endTheft` settles the owner's side first, then hands over to
 * `finishTheft`, which settles the thief's side. Both sides get a log entry after a success, but
 * only the thief gets one after a failure.
 */
import { WHOLE } from "../../src/base/shares"
import { CropState, TheftState } from "../../src/config/contract/farm"
import { RewardSource } from "../../src/config/contract/goods"
import { PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { reward } from "../economy"
import { cardValue } from "../features/privilege"
import type { Player } from "../Player"
import { briefOf, type Crop, setCropState, yieldOf } from "./crops"
import { Action, addLogEntry, cancelHelpRequests } from "./log"

/** A running theft. `farm` is the role id of the farm's owner, `crop` the id of the crop and `kind` its goods id. */
export interface Theft {
  farm: number
  crop: number
  kind: number
  /** The number of stolen fruits if the theft succeeds. */
  loot: number
  start: number
  end: number
}

/** Starts a theft. */
export function beginTheft(thief: Player, owner: Player, crop: Crop): void {
  const start = thief.world.seconds()
  const { stolen_time, stolen_ratio } = thief.world.tables.Farm_greens.getDataByKey(crop.cfg_id)!
  const end = start + stolen_time
  // The gathering times must be saved before the state changes, since `endTheft` resumes the
  // gathering from them.
  if (crop.state === CropState.COLLECTING) crop.gathering = [crop.start_time, crop.end_time]
  setCropState(crop, CropState.STEALING, start, end)
  crop.robber = thief.id
  crop.battle_list = []
  crop.share_list = []
  // The loot is fixed here, rounded down, so later changes to the crop don't alter it.
  const loot = Math.floor((crop.fruit_count * stolen_ratio) / WHOLE)
  const theft: Theft = { farm: owner.id, crop: crop.id, kind: crop.cfg_id, loot, start, end }
  thief.data("farm").thefts.push(theft)
  sendThief(thief, theft, TheftState.Begun)
}

/** Ends a theft, and restores the state that the crop had before. */
export function endTheft(owner: Player, crop: Crop, isStolen: boolean): void {
  const { world } = owner
  const thief = world.people.find(crop.robber)
  const theft = thief?.data("farm").thefts.find(theft => theft.crop === crop.id)
  crop.robber_list.push({ k: crop.robber, v: Number(isStolen) })
  owner.data("farm").thiefLeftAt = world.seconds()
  const [start, end] = crop.gathering ?? []
  crop.gathering = undefined
  crop.robber = 0
  // An interrupted gathering gets its old times back. Otherwise the crop ripens anew from now.
  if (start && end) setCropState(crop, CropState.COLLECTING, start, end)
  else setCropState(crop, CropState.MATURE, world.seconds())
  // This runs before the early return, so helpers lose their requests even if the thief or the
  // theft can't be found.
  cancelHelpRequests(owner, crop)
  if (!thief || !theft) return
  if (isStolen) {
    // At least one fruit stays: with 5 left and a loot of 2, 3 remain; with 2 left and a loot of
    // 3, 1 remains.
    crop.real_fruit_count = Math.max(1, crop.real_fruit_count - theft.loot)
    addLogEntry(owner, Action.Robbed, thief, [crop.cfg_id, theft.loot])
  }
  finishTheft(thief, theft, isStolen)
}

/** Removes a theft from the thief's record, and gives the loot if it was successful. */
export function finishTheft(thief: Player, theft: Theft, isStolen: boolean): void {
  const record = thief.data("farm")
  // Compares by identity, so `theft` must be the object from the record, not a copy.
  record.thefts = record.thefts.filter(other => other !== theft)
  const owner = thief.world.people.find(theft.farm)
  sendThief(thief, theft, isStolen ? TheftState.Succeeded : TheftState.Failed)
  const [gtid, each] = yieldOf(thief.world, theft.kind)
  // For example, 3 fruits yielding 10 each with a card bonus of 20 give floor(3 * 10 * 1.2) = 36.
  const amount = isStolen
    ? Math.floor(theft.loot * each * (1 + cardValue(thief, PrivilegeCardEffect.STEALINCOME) / 100))
    : 0
  if (isStolen) reward(thief, [[gtid, amount]], RewardSource.FarmTheft)
  if (owner) addLogEntry(thief, isStolen ? Action.Stole : Action.Caught, owner, isStolen ? [amount] : [])
}

/**
 * Thefts whose owner can't be found are left out.
 */
export function theftsOf(thief: Player) {
  return thief.data("farm").thefts.flatMap(({ farm, start, end }) => {
    const owner = thief.world.people.find(farm)
    return owner ? [{ ...briefOf(owner), start_time: start, end_time: end }] : []
  })
}

function sendThief(thief: Player, { farm, start, end }: Theft, type: TheftState): void {
  const owner = thief.world.people.find(farm)
  if (!owner) return
  const self_stolen = { ...briefOf(owner), start_time: start, end_time: end }
  thief.send("home.home_farm_update_self_stolen_s2c", { type, self_stolen })
}
