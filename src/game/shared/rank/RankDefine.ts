/*
 * Describes rank lists as they arrive in blocks, one block for each type, and the event that hands
 * them to listeners.
 */
import type { RoleFigure } from "../../../../build/generated/messages"
import { event } from "../../../base/event"

export interface RankRow {
  role_id: number
  rank: number
  name: string
  score: number
  head: { url: string; frame_id: number } | null
  figure: RoleFigure | null
}

export interface RankBlock {
  type: number
  max_page: number
  rank_info: readonly RankRow[]
  /**
   * Can be null, so readers need a fallback for both numbers.
   */
  my_rank_info: { rank: number; score: number } | null
}

/** On `normalEvent`. */
export const RankEventDefine = {
  /** With the server's answer. */
  RankInfoBack: event<[reply: { rank_data_list: readonly RankBlock[] }]>("RankInfoBack"),
}
