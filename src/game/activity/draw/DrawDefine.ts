import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { Row } from "../../../config/Tables"

export { Draws } from "../../../config/contract/draws"

export type Lottery = Messages["act.act_mount_carnival_draw_s2c"]

/** What the server said of a pool that an activity draws from. */
export interface HorseCarnivalInfo {
  /** Draws so far. */
  count: number
  /** Claimed rewards for their number, by row. */
  gotReward: ReadonlySet<number>
  lucky_list: Messages["act.act_mount_carnival_info_s2c"]["lucky_list"]
  /** Draws until one of the best is sure. */
  remain_draw: number
  /** By row: how many of a limited prize are gone. */
  get_drop: ReadonlyMap<number, number>
  /** By row: which of its replacements was chosen; 0 while none can be. */
  choices: ReadonlyMap<number, number>
  guaranteed_list: ReadonlyMap<number, number>
}

export const unknownPool: HorseCarnivalInfo = {
  ...{ count: 0, gotReward: new Set(), lucky_list: [], remain_draw: 90 },
  ...{ get_drop: new Map(), choices: new Map(), guaranteed_list: new Map() },
}

export function infoOf(message: Messages["act.act_mount_carnival_info_s2c"]): HorseCarnivalInfo {
  const { count, count_reward_list, choose_list, guaranteed_list, lucky_list, remain_draw, get_drop } = message
  const byKey = (list: readonly { k: number; v: number }[]) => new Map(list.map(({ k, v }) => [k, v]))
  return {
    count,
    gotReward: new Set(count_reward_list),
    lucky_list,
    remain_draw: remain_draw ?? unknownPool.remain_draw,
    get_drop: byKey(get_drop),
    choices: new Map(choose_list.map(({ k, list }) => [k, list[1] ?? 0])),
    guaranteed_list: byKey(guaranteed_list),
  }
}

/** On `normalEvent`. */
export const DrawEventDefine = {
  OnHorseCarnivalUpdate: event("OnHorseCarnivalUpdate"),
  OnHorseCarnivalReward: event("OnHorseCarnivalReward"),
  OnHorseCarnivalLottery: event<[answer: Lottery]>("OnHorseCarnivalLottery"),
}

type Of = { readonly type: number; readonly group_id: number }

function ofRound<T extends Of>(rows: readonly T[] | undefined, type: number): T[] {
  const { group_id } = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg ?? {}
  return (rows ?? []).filter(row => row.type === type && row.group_id === group_id)
}

/** The prizes of an activity's round, by row. */
export function prizesOf(type: number): Row<"Mount_draw">[] {
  return ofRound(configMount_draw.getDatas(), type)
}

/** What a number of draws brings besides. */
export function countRewardsOf(type: number): Row<"Mount_draw_cumulative_times">[] {
  return ofRound(configMount_draw_cumulative_times.getDatas(), type)
}

/** Whether a reward for the number of draws waits. */
export function isCountPaid(type: number, { count, gotReward }: HorseCarnivalInfo): boolean {
  return !countRewardsOf(type).some(({ id, cumulative_times }) => count >= cumulative_times && !gotReward.has(id))
}

/** Whether the player has chosen what a prize gives. */
export function isReplaced({ id, reward_replace }: Row<"Mount_draw">, { choices }: HorseCarnivalInfo): boolean {
  return reward_replace.length > 0 && (choices.get(id) ?? 0) > 0
}

/** What a prize gives, with the player's choice. */
export function goodsOf({ id, reward, reward_replace }: Row<"Mount_draw">, { choices }: HorseCarnivalInfo) {
  return reward_replace.find(([choice]) => choice === choices.get(id))?.[1] ?? reward
}
