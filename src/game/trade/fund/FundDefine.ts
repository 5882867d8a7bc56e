import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { FundTrack, RungState } from "../../../config/contract/tracks"

/** Ids of the table `Fund`. */
export enum FundType {
  /** Rewards for reaching hero levels. */
  Level = 1,
  /** Rewards for opening treasure boxes. */
  Box = 2,
}

export type FundInfo = Messages["fund.fund_info_s2c"] & FundProgress

export interface FundProgress {
  /** The highest level reached, 0 for none. */
  readonly lev: number
  /** The state of each reward. Index 0 is level 1. */
  readonly states: Readonly<Record<FundTrack, RungState[]>>
}

/** Events on `normalEvent`. */
export const FundEventDefine = {
  /** The record of a fund was received. */
  FUND_INIT_FINISH: event("FUND_INIT_FINISH"),
  /** Rewards were claimed. */
  FUND_UPDATE_INFO: event("FUND_UPDATE_INFO"),
}
