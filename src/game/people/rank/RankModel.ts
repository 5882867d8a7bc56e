import type { Messages, RankRow } from "../../../../build/generated/messages"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { LoginDataCache } from "../../../net/login/LoginDataCache"

declare global {
  interface Singletons {
    RankModel: RankModel
  }
}

/** What has come of one rank list. */
export interface RankListRecord {
  type: number
  /** By place. */
  rank_list: RankRow[]
  /** The player's own row; without a place the player isn't ranked. */
  my_info: RankRow | null
  /** The page that came last. */
  page: number
  max_page: number
  total_num: number
}

const OFFERED = 1
const CHECKS = 3000
const MAIN_CHAPTER = 1

/** The latest of every rank list that a screen has asked for. */
export class RankModel {
  readonly rank_list: RankListRecord[] = []
  rankCrossStatus: number | undefined
  time_count = 0

  GetRankInfoByType(type: number): RankListRecord | null {
    return this.rank_list.find(record => record.type === type) ?? null
  }

  GetRankCrossStatus(): boolean {
    return this.rankCrossStatus === OFFERED
  }

  /** A first page begins its list anew, later ones add to it. */
  SetRankInfo({ rank_data_list }: Messages["rank.rank_data_list_s2c"]): void {
    for (const { type, page, max_page, total_num, rank_info, my_rank_info = null } of rank_data_list) {
      const known = this.GetRankInfoByType(type)
      if (page === 1) {
        const record = {
          type,
          rank_list: byPlace(rank_info),
          my_info: my_rank_info,
          page,
          // Some servers only tell how many rows there are.
          max_page: Math.max(max_page, rank_info.length && Math.ceil(total_num / rank_info.length)),
          total_num,
        }
        if (known) Object.assign(known, record)
        else this.rank_list.push(record)
      } else if (known && page > known.page) {
        known.page = page
        known.rank_list = byPlace([...known.rank_list, ...rank_info])
      }
    }
  }

  SetRankCrossStatus({ status }: Messages["rank.rank_cross_status_s2c"]): void {
    this.rankCrossStatus = status
  }

  /** Tells platforms that rank friends how far the player has come, now and then. */
  checkShow(): void {
    this.time_count++
    if (this.time_count <= CHECKS) return
    this.time_count = 0
    const chapter = chapterDataCache.curChapterId
    PlatformUtil.setUserCloudStorage(IS(LoginDataCache).roleId, chapter, MAIN_CHAPTER)
  }
}

function byPlace(rows: readonly RankRow[]): RankRow[] {
  return [...rows].sort((a, b) => a.rank - b.rank)
}
