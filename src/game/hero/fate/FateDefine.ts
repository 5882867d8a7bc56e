import { event } from "../../../base/event"

/** On `normalEvent`. */
export const FateEventDefine = {
  /** Fate cards or the slots for them have changed. */
  OnFateInfoUpdate: event("OnFateInfoUpdate"),
  /** The number of draws since the last guaranteed card has arrived. */
  OnFateLotteryUpdate: event("OnFateLotteryUpdate"),
  /** The player must choose the slot for a card. The argument is the card's id, or 0 to cancel. */
  FateSelectWear: event<[card: number]>("FateSelectWear"),
  /** A filter of the dismantle tab was chosen: the highest listed quality, or 0 for all. */
  FateSelectBreak: event<[quality: number]>("FateSelectBreak"),
  /** Adds a card to the materials of a fusion (operation 1), or removes it (2). */
  FateMergeSet: event<[card: number, operation: number]>("FateMergeSet"),
}
