import type { KV, Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
/** An area of the mine. */
export const mine_row_count = 7
export const mine_colomn_count = 6

/** What is used in the mine, and the ad that brings one more. */
export const tools = [
  { goods: 4001, ad: 1 },
  { goods: 4002, ad: 2 },
  { goods: 4003, ad: 3 },
] as const

/** Blocks are numbered by their row, counted from the top of the mine, and column. */
export const blockId = (row: number, column: number): number => 100 * row + column

/** On `normalEvent`. */
export const MysteryEventDefine = {
  /** With the blocks that were hit; none when the server told of the whole mine. */
  MINE_UPDATE: event<[blocks?: readonly KV[]]>("MINE_UPDATE"),
  /** With what was found. */
  MINE_REWARD: event<[rewards: readonly Reward[]]>("MINE_REWARD"),
}
