import type { Messages } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { owned } from "../../shared/prices"
import { ActivityType } from "../framework/ActivityDefine"
import { DrawEventDefine, type HorseCarnivalInfo, infoOf, isCountPaid, prizesOf, unknownPool } from "./DrawDefine"

declare global {
  interface Singletons {
    HorseCarnivalDataCache: HorseCarnivalDataCache
  }
}

/** Pools for whose tickets no red dot is shown. */
const QUIET: readonly ActivityType[] = [
  ActivityType.HorseCarnival,
  ActivityType.Artifact,
  ActivityType.Artifact1,
  ActivityType.Fate,
]
/** The prize that players may choose. */
const CHOSEN = 4

/** The pools and wheels of all events, by activity. */
export class HorseCarnivalDataCache {
  readonly #pools = new Map<number, HorseCarnivalInfo>()

  updateInfo(message: Messages["act.act_mount_carnival_info_s2c"]): void {
    const { act_type } = message
    this.#pools.set(act_type, infoOf(message))
    normalEvent.emit(DrawEventDefine.OnHorseCarnivalUpdate)
  }

  updateReward({ act_type, id }: Messages["act.act_mount_carnival_count_reward_s2c"]): void {
    const info = this.getInfo(act_type)
    this.#pools.set(act_type, { ...info, gotReward: new Set([...info.gotReward, id]) })
    normalEvent.emit(DrawEventDefine.OnHorseCarnivalReward)
  }

  getInfo(type: number): HorseCarnivalInfo {
    return this.#pools.get(type) ?? unknownPool
  }

  /** 1 while a reward for the number of draws waits, or a ticket. */
  getRedNum(type: number): number {
    const activity = ISN("ActivityDataCache").GetActivityInfo(type)
    if (!activity?.state) return 0
    if (!isCountPaid(type, this.getInfo(type))) return 1
    const [gtid = 0] = this.GetCost(type) ?? []
    return !QUIET.includes(type) && owned(gtid) > 0 ? 1 : 0
  }

  /** Whether the player may choose what a prize gives; without a row the first that offers it. */
  canSelectReward(type: number, prize?: number): boolean {
    const row = prizesOf(type).find(({ id, quality }) => (prize ? id === prize : quality === CHOSEN))
    return !!row?.reward_replace.length && (this.getInfo(type).choices.get(row.id) ?? 0) > 0
  }

  /** What one draw costs. */
  GetCost(type: number): readonly [gtid: number, count: number] | undefined {
    return pairOf(ConfigGlobal.mount_draw_expend, type)
  }

  /** What each draw brings besides its prize. */
  GetDrawReward(type: number): readonly [gtid: number, count: number] | undefined {
    return pairOf(ConfigGlobal.mount_draw_reward, type)
  }
}

type Pairs = readonly (readonly [type: number, goods: readonly number[]])[]

function pairOf(pairs: Pairs, type: number): readonly [gtid: number, count: number] | undefined {
  const [gtid, count = 1] = pairs.find(([of]) => of === type)?.[1] ?? []
  return gtid ? [gtid, count] : undefined
}
