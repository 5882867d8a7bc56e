import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ROAD_PASS } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import type { TrackOnSale } from "../../shared/ladder/TrackBuyView"

export { PAID_TASK, PassTaskState, PassTrack, ROAD_PASS } from "../../../config/contract/tracks"

/** What the server said of one pass. Levels stand in order, the first at 0. */
export type PassInfo = Messages["war_token.war_token_info_s2c"]

/** A pass of which the server hasn't told yet. */
export const unknownPass = (id: number): PassInfo => ({
  ...{ id, if_buy: 0, if_buy_2: 0, end_time: 0, lev: 0, max_lev: passLevels(id).length, exp: 0, need_exp: 0 },
  ...{ total_exp: 0, extra_times: 0, extra_max_times: 0, extra_need_exp: 0, bundle_id: 0, extra_reward: [] },
  ...{ special_reward_list: [], free_reward: [], high_reward: [], high_reward_2: [], task_list: [] },
})

/** On `normalEvent`. */
export const BattlePassDefine = {
  BATTLE_PASS_INFO_UPDATE: event("BATTLE_PASS_INFO_UPDATE"),
  BATTLE_PASS_TASK_INFO_UPDATE: event("BATTLE_PASS_TASK_INFO_UPDATE"),
  BATTLE_PASS_TASK_REWARD_UPDATE: event("BATTLE_PASS_TASK_REWARD_UPDATE"),
  BATTLE_PASS_TAKE_REWARD: event("BATTLE_PASS_TAKE_REWARD"),
}

/** What the free track and the paid ones are called, by the column `view` of a pass that the shop's screens list. */
export const trackNames: Readonly<Record<number, readonly [free: number, first: number, second: number] | undefined>> =
  {
    1: [Texts.TrackForAll, Texts.TrackForBuyers, Texts.GoldenRoad],
    2: [Texts.ForAll, Texts.SilverLeaf, Texts.GoldLeaf],
  }

/** What a pass is sold and called by. */
export function passRow(pass: number): Row<"Battlepass"> | Row<"Wartoken"> | undefined {
  return pass === ROAD_PASS ? configBattlepass.getDataByKey(pass) : configWartoken.getDataByKey(pass)
}

/** The levels of a pass, from the first. */
export function passLevels(pass: number): readonly Row<"Wartoken_reward">[] {
  const rows = pass === ROAD_PASS ? configBattlepass_reward : configWartoken_reward
  return [...(rows.getDataListByKey(pass) ?? [])].sort((a, b) => a.level - b.level)
}

/** What all the experience of a pass earns: id, experience, goods. */
export function milestonesOf(pass: number) {
  return ConfigGlobal.autumn_panghong_gift.find(([id]) => id === pass)?.[1] ?? []
}

/** A paid track of a pass. */
export function trackOf(pass: number, isSecond: boolean): TrackOnSale {
  const { bundle_id = 0, bundle_id2 = 0 } = passRow(pass) ?? {}
  const info = ISN("BattlePassDataCache").getPassInfo(pass)
  const levels = passLevels(pass).map(({ high_reward, middle_reward }) => (isSecond ? middle_reward : high_reward))
  return {
    bundle: isSecond ? bundle_id2 : bundle_id,
    levels,
    reached: info?.lev ?? 0,
    last: levels.length,
    isForSale: !!info && !(isSecond ? info.if_buy_2 : info.if_buy),
  }
}
