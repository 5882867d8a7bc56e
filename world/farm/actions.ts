import { MINUTE } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ErrorId } from "../../src/config/contract/errors"
import { CropState, FarmGoods } from "../../src/config/contract/farm"
import { PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { type GoodsPair, give, pay } from "../economy"
import { favorBonus } from "../favor"
import { cardValue } from "../features/privilege"
import type { Player } from "../Player"
import { isCount, Refusal } from "../refuse"
import { type Crop, nextChangeOf, setCropState, yieldOf } from "./crops"
import { sendField, updateFarm } from "./fields"
import { scheduleBotDefence } from "./fights"
import { Action, addLogEntry } from "./log"
import { beginTheft } from "./thefts"

/** Actions of players on fields. Each function returns the reason of a refusal, or 0. */

/** Shortens the growth of a crop. Crops of other players are watered. */
export function fertilize(player: Player, owner: Player, land: number, kind: number, num: number): Refusal | 0 {
  updateFarm(owner)
  const { world } = player
  const crop = owner.data("farm").lands[land]
  const isOwn = owner === player
  if (
    !isCount(num) ||
    !(isOwn ? [FarmGoods.BoughtFertilizer, FarmGoods.Fertilizer] : [FarmGoods.HelpFertilizer]).includes(kind)
  )
    return Refusal.Invalid
  if (crop?.state !== CropState.GROWING) return Refusal.Invalid
  if (!isOwn && crop.help_times >= world.tables.Farm_greens.getDataByKey(crop.cfg_id)!.help_limit)
    return Refusal.Invalid
  const unit = yieldOf(world, kind)[1] * (isOwn ? 1 : 1 + favorBonus(player, owner, "fertile") / WHOLE)
  const left = nextChangeOf(crop) - world.seconds()
  // The crop has grown since the player chose the amount. Units that aren't needed any more aren't used.
  const used = Math.min(num, Math.ceil(left / unit))
  if (!pay(player, [[kind, used]])) return Refusal.NotEnough
  const seconds = Math.min(left, Math.round(used * unit))
  crop.acc_time += seconds
  if (!isOwn) {
    crop.help_times++
    addLogEntry(owner, Action.Watered, player, [crop.cfg_id, Math.round(seconds / MINUTE)])
  }
  updateFarm(owner)
  sendField(owner, land, player)
  return 0
}

/** Starts the harvest of a ripe crop. */
export function startHarvest(player: Player, land: number): Refusal | 0 {
  const crop = player.data("farm").lands[land]
  if (crop?.state !== CropState.MATURE) return Refusal.Invalid
  const now = player.world.seconds()
  const { harvest_time } = player.world.tables.Farm_greens.getDataByKey(crop.cfg_id)!
  setCropState(crop, CropState.COLLECTING, now, now + harvest_time)
  sendField(player, land, player)
  return 0
}

/** Gives the player the goods of a harvested crop, and returns them. */
export function harvest(player: Player, { cfg_id, fruit_count, real_fruit_count }: Crop): GoodsPair[] {
  const [oil, each] = yieldOf(player.world, cfg_id)
  const { value } = player.world.tables.Farm_greens.getDataByKey(cfg_id)!
  const goods: GoodsPair[] = [
    [oil, real_fruit_count * each],
    // Rarer crops have many more fruits, but only a little more timber.
    [FarmGoods.Timber, Math.ceil(real_fruit_count / (4.4 * Math.sqrt(fruit_count)))],
  ]
  give(player, goods)
  player.data("farm").exp += value
  addLogEntry(player, Action.Harvested, undefined, [cfg_id, real_fruit_count * each])
  return goods
}

/** Starts a theft on another player's field. */
export function steal(player: Player, owner: Player, land: number): Refusal | ErrorId | 0 {
  updateFarm(owner)
  const crop = owner.data("farm").lands[land]
  const thefts = player.data("farm").thefts
  if (!crop || !canBeStolen(player, crop) || thefts.length > cardValue(player, PrivilegeCardEffect.STEALVALUE))
    return Refusal.Invalid
  if (thefts.some(({ farm }) => farm === owner.id)) return ErrorId.NotNow
  beginTheft(player, owner, crop)
  scheduleBotDefence(owner, land, crop)
  sendField(owner, land, player)
  return 0
}

/** Whether a player may steal from a crop: it is ripe, and neither the player nor too many others have tried before. */
export function canBeStolen(thief: Player, { state, cfg_id, robber_list }: Crop): boolean {
  const { try_stolen_limit, stolen_limit } = thief.world.tables.Farm_greens.getDataByKey(cfg_id)!
  const isRipe = state === CropState.MATURE || state === CropState.COLLECTING
  const failed = robber_list.filter(({ v }) => !v).length
  const isKnown = robber_list.some(({ k }) => k === thief.id)
  return isRipe && robber_list.length < try_stolen_limit && failed < stolen_limit && !isKnown
}
