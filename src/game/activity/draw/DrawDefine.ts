import type { KS, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { ofRound } from "../framework/rounds"

export type Lottery = Messages["act.act_mount_carnival_draw_s2c"]

/** The received state of an activity's draw pool. */
export interface HorseCarnivalInfo {
  /** The number of draws so far. */
  count: number
  /** Row ids of the claimed rewards for the number of draws. */
  gotReward: ReadonlySet<number>
  lucky_list: KS[]
  /** The number of draws within which one of the best prizes is guaranteed. */
  remain_draw: number
  /** How often each limited prize was won, by row id. */
  get_drop: ReadonlyMap<number, number>
  /** The chosen alternative of each prize, by row id. 0: the choice is still locked. */
  choices: ReadonlyMap<number, number>
  /** The number of draws within which a prize is guaranteed, by row id. */
  guaranteed_list: ReadonlyMap<number, number>
}

export const emptyPool: HorseCarnivalInfo = {
  count: 0,
  gotReward: new Set(),
  lucky_list: [],
  remain_draw: 90,
  get_drop: new Map(),
  choices: new Map(),
  guaranteed_list: new Map(),
}

export function infoOf(message: Messages["act.act_mount_carnival_info_s2c"]): HorseCarnivalInfo {
  const { count, count_reward_list, choose_list, guaranteed_list, lucky_list, remain_draw, get_drop } = message
  const byKey = (list: readonly { k: number; v: number }[]) => new Map(list.map(({ k, v }) => [k, v]))
  return {
    count,
    gotReward: new Set(count_reward_list),
    lucky_list,
    remain_draw: remain_draw ?? emptyPool.remain_draw,
    get_drop: byKey(get_drop),
    choices: new Map(choose_list.map(({ k, list }) => [k, list[1] ?? 0])),
    guaranteed_list: byKey(guaranteed_list),
  }
}

/** On `normalEvent`. */
export const DrawEventDefine = {
  /** The state of a wheel or draw pool has arrived, or the player has seen that a prize can be chosen. */
  OnHorseCarnivalUpdate: event("OnHorseCarnivalUpdate"),
  /** A reward for the number of draws was claimed. */
  OnHorseCarnivalReward: event("OnHorseCarnivalReward"),
  /** The result of a draw has arrived. Its animation can begin. */
  OnHorseCarnivalLottery: event<[answer: Lottery]>("OnHorseCarnivalLottery"),
}

/** The prizes of an activity's current round, sorted by id. */
export function prizesOf(type: ActivityType): Row<"Mount_draw">[] {
  return ofRound(configMount_draw.rows, type).sort((a, b) => a.id - b.id)
}

/** The rewards for the number of draws in the current round. */
export function countRewardsOf(type: ActivityType): Row<"Mount_draw_cumulative_times">[] {
  return ofRound(configMount_draw_cumulative_times.rows, type)
}

/** Whether a reward for the number of draws can be claimed. */
export function hasCountReward(type: ActivityType, { count, gotReward }: HorseCarnivalInfo): boolean {
  return countRewardsOf(type).some(({ id, cumulative_times }) => count >= cumulative_times && !gotReward.has(id))
}

/** Whether the player can choose this prize and has an alternative selected. */
export function isReplaced({ id, reward_replace }: Row<"Mount_draw">, { choices }: HorseCarnivalInfo): boolean {
  return reward_replace.length > 0 && (choices.get(id) ?? 0) > 0
}

/** The goods of a prize: the chosen alternative, or the reward of its row. */
export function goodsOf({ id, reward, reward_replace }: Row<"Mount_draw">, { choices }: HorseCarnivalInfo) {
  return reward_replace.find(([choice]) => choice === choices.get(id))?.[1] ?? reward
}
