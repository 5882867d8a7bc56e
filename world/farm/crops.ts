import type { FarmRoleBrief, KV } from "../../build/generated/messages"
import { CropState } from "../../src/config/contract/farm"
import { type Draw, pickBy } from "../chance"
import { headOf } from "../character"
import type { Player } from "../Player"
import type { World } from "../World"
import { farmBonus, GROWTH, HARVEST } from "./bonuses"

/** What stands on a field. Times are those of its state; 0 ends never. */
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
  /** The thief's id, while there is one. */
  robber: number
  robber_list: KV[]
  battle_list: number[]
  share_list: number[]
  help_times: number
  /** When gathering began and ends, where a thief came in between. */
  gathering?: readonly [start: number, end: number]
}

const TEN_THOUSAND = 10_000

/** A new plant, of any kind that the seed may bring. */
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
    end_time: start + Math.round(time / (1 + (farmBonus(owner, GROWTH) + haste) / TEN_THOUSAND)),
    acc_time: 0,
    fruit_count: fruits,
    real_fruit_count: Math.floor(fruits * (1 + farmBonus(owner, HARVEST) / TEN_THOUSAND)),
    robber: 0,
    robber_list: [],
    battle_list: [],
    share_list: [],
    help_times: 0,
  }
}

/** When something changes by itself on a field; 0: never. */
export function nextChangeOf({ state, end_time, acc_time }: Crop): number {
  return state === CropState.GROWING ? end_time - acc_time : end_time
}

export function setCropState(crop: Crop, state: CropState, start_time = 0, end_time = 0): void {
  Object.assign(crop, { state, start_time, end_time, acc_time: 0 })
}

export function briefOf(player: Player): FarmRoleBrief {
  return { id: player.id, name: player.saved.name, level: player.saved.level, head: headOf(player) }
}

/** What a fruit of this kind gives, and how much of it. */
export function yieldOf({ tables }: World, kind: number): readonly [gtid: number, each: number] {
  const [gtid = 0, each = 0] = tables.Goods.getDataByKey(kind)?.effect.map(Number) ?? []
  return [gtid, each]
}
