import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ROAD_PASS } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import type { TrackOnSale } from "../../shared/ladder/TrackBuyView"

/** The received state of a pass. In the lists of rewards, index 0 is level 1. */
export type PassInfo = Messages["war_token.war_token_info_s2c"]

/** Returns the state of a pass that was not received yet. */
export const emptyPass = (id: number): PassInfo => ({
  id,
  if_buy: 0,
  if_buy_2: 0,
  end_time: 0,
  lev: 0,
  max_lev: passLevels(id).length,
  exp: 0,
  need_exp: 0,
  total_exp: 0,
  extra_times: 0,
  extra_max_times: 0,
  extra_need_exp: 0,
  bundle_id: 0,
  extra_reward: [],
  special_reward_list: [],
  free_reward: [],
  high_reward: [],
  high_reward_2: [],
  task_list: [],
})

/** Events on `normalEvent`. */
export const BattlePassDefine = {
  /** A pass has changed or ended. If there is an event for the change, it is emitted first. */
  BATTLE_PASS_INFO_UPDATE: event("BATTLE_PASS_INFO_UPDATE"),
  /** The tasks of a pass have changed, or the player has bought something for money. */
  BATTLE_PASS_TASK_INFO_UPDATE: event("BATTLE_PASS_TASK_INFO_UPDATE"),
  /** A task of a pass was claimed. */
  BATTLE_PASS_TASK_REWARD_UPDATE: event("BATTLE_PASS_TASK_REWARD_UPDATE"),
  /** A level or the extra box of a pass was claimed. */
  BATTLE_PASS_TAKE_REWARD: event("BATTLE_PASS_TAKE_REWARD"),
}

interface PassLook {
  /** Frames of the atlas `icon_zl`: behind the pass's progress, in `BuyBPView`, and in lists of passes. */
  bg1: string
  banner: string
  main_img: string
  /** Text ids of the tracks' names. */
  reward_title: readonly [free: number, first: number, second: number]
}

/** Pictures and track names by the column `view` of the pass. */
const looks: Readonly<Record<number, PassLook>> = {
  1: {
    bg1: "zl_BG_ditu",
    banner: "zl_ui_banner01",
    main_img: "czhl_img_gyznxjh",
    reward_title: [Texts.TrackForAll, Texts.SilverRoad, Texts.GoldenRoad],
  },
  2: {
    bg1: "zl_BG_ditu02",
    banner: "zl_ui_banner02",
    main_img: "czhl_img_gznjl",
    reward_title: [Texts.ForAll, Texts.SilverLeaf, Texts.GoldLeaf],
  },
}

/** Returns the pictures and track names of a pass. The passes of events with a pass screen of their own have none. */
export function passLook(pass: number): PassLook | undefined {
  return looks[passRow(pass)?.view ?? 0]
}

/** Returns the name of a track of a pass. 0 is the free track, 1 and 2 are the paid ones. */
export function trackName(pass: number, track: number): string {
  const text = passLook(pass)?.reward_title[track]
  if (text) return GetLanguage(text)
  // Without a look, paid tracks have the names of their bundles.
  const { bundle_id = 0, bundle_id2 = 0 } = passRow(pass) ?? {}
  return configPay_mall.getDataByKey([0, bundle_id, bundle_id2][track] ?? 0)?.name ?? GetLanguage(Texts.ForAll)
}

/** Returns the table row of a pass. It names the pass's title and bundles. */
export function passRow(pass: number): Row<"Battlepass"> | Row<"Wartoken"> | undefined {
  return pass === ROAD_PASS ? configBattlepass.getDataByKey(pass) : configWartoken.getDataByKey(pass)
}

/** Returns the rows of the levels of a pass, in ascending order. */
export function passLevels(pass: number): readonly Row<"Wartoken_reward">[] {
  const rows = pass === ROAD_PASS ? configBattlepass_reward : configWartoken_reward
  return [...(rows.getDataListByKey(pass) ?? [])].sort((a, b) => a.level - b.level)
}

/** Returns the last level of a pass. The server may end it before its table does. */
export function lastLevel(pass: number): number {
  return ISN("BattlePassDataCache").getPassInfo(pass)?.max_lev ?? passLevels(pass).length
}

/** Returns the milestones of the total experience: id, experience and goods. */
export function milestonesOf(pass: number) {
  return ConfigGlobal.autumn_panghong_gift.find(([id]) => id === pass)?.[1] ?? []
}

/** Returns the first or second paid track of a pass. */
export function trackOf(pass: number, isSecond: boolean): TrackOnSale {
  const { bundle_id = 0, bundle_id2 = 0 } = passRow(pass) ?? {}
  const info = ISN("BattlePassDataCache").getPassInfo(pass)
  const last = lastLevel(pass)
  const levels = passLevels(pass)
    .slice(0, last)
    .map(({ high_reward, middle_reward }) => (isSecond ? middle_reward : high_reward))
  return {
    bundle: isSecond ? bundle_id2 : bundle_id,
    levels,
    reached: info?.lev ?? 0,
    last,
    isForSale: !!info && !(isSecond ? info.if_buy_2 : info.if_buy),
  }
}
