import type { FarmRoleBrief, KV } from "../../build/generated/messages"
import { WHOLE } from "../../src/base/shares"
import { update } from "../../src/base/update"
import { CropState, FarmAttribute } from "../../src/config/contract/farm"
import { type Draw, pickBy } from "../chance"
import { headOf } from "../character"
import type { Player } from "../Player"
import type { World } from "../World"
import { farmBonus } from "./bonuses"

/** A crop on a field. `start_time` and `end_time` belong to its state. `end_time` 0: the state doesn't end by itself. */
export interface Crop {
  id: number
  cfg_id: number
  seed_id: number
  state: CropState
  start_time: number
  end_time: number
  acc_time: number
  fruit_count: number
  real_fruit_count: number
  /** The role id of the thief; 0 for none. */
  robber: number
  robber_list: KV[]
  battle_list: number[]
  share_list: number[]
  help_times: number
  /** Start and end of a harvest that a theft has interrupted. */
  gathering?: readonly [start: number, end: number]
}

/** Creates a crop of a random kind that the seed allows. `haste`: growth bonus in parts of 10000. */
export function createCrop(owner: Player, seed: number, start: number, haste = 0, draw: Draw = Math.random): Crop {
  const { world } = owner
  const [kind = 0] = pickBy(world.tables.Farm_seed.getDataByKey(seed)!.harvest, ([, weight]) => weight, draw)
  const {
    time,
    reward: [, fruits],
  } = world.tables.Farm_greens.getDataByKey(kind)!
  const shared = world.store.shared("crops", () => ({ last: 0 }))
  return {
    id: ++shared.last,
    cfg_id: kind,
    seed_id: seed,
    state: CropState.GROWING,
    start_time: start,
    end_time: start + Math.round(time / (1 + (farmBonus(owner, FarmAttribute.Growth) + haste) / WHOLE)),
    acc_time: 0,
    fruit_count: fruits,
    real_fruit_count: Math.floor(fruits * (1 + farmBonus(owner, FarmAttribute.Harvest) / WHOLE)),
    robber: 0,
    robber_list: [],
    battle_list: [],
    share_list: [],
    help_times: 0,
  }
}

/** Returns the time at which the crop's state ends; 0 if it doesn't end by itself. */
export function nextChangeOf({ state, end_time, acc_time }: Crop): number {
  return state === CropState.GROWING ? end_time - acc_time : end_time
}

export function setCropState(crop: Crop, state: CropState, start_time = 0, end_time = 0): void {
  update(crop, { state, start_time, end_time, acc_time: 0 })
}

export function briefOf(player: Player): FarmRoleBrief {
  return { id: player.id, name: player.saved.name, level: player.saved.level, head: headOf(player) }
}

/** Returns the item that a fruit gives, and its amount. For fertilizer the amount is the seconds that it saves. */
export function yieldOf({ tables }: World, kind: number): readonly [gtid: number, each: number] {
  const [gtid = 0, each = 0] = tables.Goods.getDataByKey(kind)?.effect.map(Number) ?? []
  return [gtid, each]
}
