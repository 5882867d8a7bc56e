import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import type { FundTrack } from "../../../config/contract/tracks"
import type { RungState } from "../../shared/ladder/RungState"

export { FundTrack } from "../../../config/contract/tracks"

/** Rows of `Fund`, by what opens their levels. */
export enum FundType {
  Level = 1,
  Box = 2,
}

export type FundInfo = Messages["fund.fund_info_s2c"] & FundProgress

export interface FundProgress {
  /** The highest level reached. */
  readonly lev: number
  /** What is to be had at each level. */
  readonly states: Readonly<Record<FundTrack, RungState[]>>
}

/** On `normalEvent`. */
export const FundEventDefine = {
  FUND_INIT_FINISH: event("FUND_INIT_FINISH"),
  FUND_UPDATE_INFO: event("FUND_UPDATE_INFO"),
}
