import type { Messages } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { owned } from "../../shared/prices"
import { DrawEventDefine, emptyPool, type HorseCarnivalInfo, hasCountReward, infoOf, prizesOf } from "./DrawDefine"

declare global {
  interface Singletons {
    HorseCarnivalDataCache: HorseCarnivalDataCache
  }
}

/** Pools without a red dot for owned tickets. */
const QUIET: readonly ActivityType[] = [
  ActivityType.HorseCarnival,
  ActivityType.Artifact,
  ActivityType.Artifact1,
  ActivityType.Fate,
  ActivityType.OpenGaCha,
]
/** The quality of the prize that `canSelectReward` checks if it gets no row id. */
const CHOOSABLE = 4

/** The received state of the draw pools and wheels of all events, by activity type. */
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

  getInfo(type: ActivityType): HorseCarnivalInfo {
    return this.#pools.get(type) ?? emptyPool
  }

  /** 1 if a reward for the number of draws can be claimed or the player owns a ticket, else 0. */
  getRedNum(type: ActivityType): number {
    const activity = ISN("ActivityDataCache").GetActivityInfo(type)
    if (!activity?.state) return 0
    if (hasCountReward(type, this.getInfo(type))) return 1
    const [gtid = 0] = this.GetCost(type) ?? []
    return !QUIET.includes(type) && owned(gtid) > 0 ? 1 : 0
  }

  /** Whether the choice of a prize is unlocked. Without a row id: that of the first prize with a choice. */
  canSelectReward(type: ActivityType, rowId?: number): boolean {
    if (!ISN("ActivityDataCache").GetActivityInfo(type)) return false
    const row = rowId
      ? configMount_draw.getDataByKey(rowId)
      : prizesOf(type).find(({ quality }) => quality === CHOOSABLE)
    return !!row?.reward_replace.length && (this.getInfo(type).choices.get(row.id) ?? 0) > 0
  }

  /** The price of one draw. */
  GetCost(type: ActivityType): readonly [gtid: number, count: number] | undefined {
    return pairOf(ConfigGlobal.mount_draw_expend, type)
  }

  /** The goods that each draw gives in addition to its prize. */
  GetDrawReward(type: ActivityType): readonly [gtid: number, count: number] | undefined {
    return pairOf(ConfigGlobal.mount_draw_reward, type)
  }
}

type Pairs = readonly (readonly [type: ActivityType, goods: readonly number[]])[]

function pairOf(pairs: Pairs, type: ActivityType): readonly [gtid: number, count: number] | undefined {
  const [gtid, count = 1] = pairs.find(([of]) => of === type)?.[1] ?? []
  return gtid ? [gtid, count] : undefined
}
