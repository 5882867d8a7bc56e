import type { Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export { PosState } from "../../../config/contract/fate"

export type FateCardInfo = Messages["fate.fate_info_s2c"]["fate_list"][number]
export type FatePosInfo = Messages["fate.fate_info_s2c"]["fate_pos_list"][number]

/** On `normalEvent`. */
export const FateEventDefine = {
  OnFateInfoUpdate: event("OnFateInfoUpdate"),
  OnFateLotteryUpdate: event("OnFateLotteryUpdate"),
  /** With a card that waits for the place of another; 0: no longer. */
  FateSelectWear: event<[card: number]>("FateSelectWear"),
  /** With the best quality that is listed for tearing; 0: all that can be torn. */
  FateSelectBreak: event<[quality: number]>("FateSelectBreak"),
  /** With a card, and 1 to fold it with another or 2 to take it back. */
  FateMergeSet: event<[card: number, operation: number]>("FateMergeSet"),
}

export const PLACES = [1, 2, 3, 4, 5, 6, 7, 8] as const
