import type { Competitor, Head } from "../../../../../build/generated/messages"
import { CompetitorKey } from "../../../../config/contract/arena"
import { PlayerAttr } from "../../../../config/contract/character"
import { extOf } from "../PvpDataCache"

/** The data of a competitor that screens show. */
export interface CompetitorCard {
  id: number
  name: string
  level: number
  power: number
  head: Head
  grade: number
  score: number
  rank: number
  /** The player can't challenge this competitor now. */
  isClosed: boolean
}

/** Reads the data of a competitor from the lists of a message. */
export function cardOf(entry: Competitor): CompetitorCard {
  const { kv, ks } = entry.info_list
  const text = (key: PlayerAttr) => ks.find(({ k }) => k === key)?.s ?? ""
  const value = (key: PlayerAttr) => kv.find(({ k }) => k === key)?.v ?? 0
  return {
    id: entry.role_id,
    name: text(PlayerAttr.ROLE_ATTR_NAME),
    level: value(PlayerAttr.ROLE_ATTR_LVL),
    power: value(PlayerAttr.ROLE_ATTR_POWER_SHOW),
    head: { url: text(PlayerAttr.ROLE_ATTR_HEAD_URL), frame_id: value(PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID) },
    grade: extOf(entry, CompetitorKey.Grade),
    score: extOf(entry, CompetitorKey.Score),
    rank: extOf(entry, CompetitorKey.Rank),
    isClosed: extOf(entry, CompetitorKey.Closed) === 1,
  }
}
