import type { KV, Reward } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { ConfigGlobal } from "../../../config/ConfigGlobal"

/** The size of an area of the mine in blocks. */
export const mine_row_count = 7
export const mine_colomn_count = 6

/** The tools, and the type of the ad that gives one more of each. */
export const tools = [
  { goods: ConfigGlobal.mine_pickaxe, ad: 1 },
  { goods: ConfigGlobal.mine_drill, ad: 2 },
  { goods: ConfigGlobal.mine_bomb, ad: 3 },
] as const

/** Returns the id of a block. Rows are counted from the top of the mine. */
export const blockId = (row: number, column: number): number => 100 * row + column

/** On `normalEvent`. */
export const MysteryEventDefine = {
  /** `blocks`: the blocks that were hit. Undefined if the whole mine was received. */
  MINE_UPDATE: event<[blocks?: readonly KV[]]>("MINE_UPDATE"),
  /** The player has received rewards in the mine. */
  MINE_REWARD: event<[rewards: readonly Reward[]]>("MINE_REWARD"),
}
