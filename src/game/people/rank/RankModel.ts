import type { Messages, RankRow } from "../../../../build/generated/messages"
import { CROSS_RANKS_AVAILABLE } from "../../../config/contract/ranks"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { LoginDataCache } from "../../../net/login/LoginDataCache"

declare global {
  interface Singletons {
    RankModel: RankModel
  }
}

/** The received part of a rank list. */
export interface RankListRecord {
  type: number
  /** Sorted by rank. */
  rank_list: RankRow[]
  /** The player's own row. With rank 0 the player isn't ranked. */
  my_info: RankRow | null
  /** The last received page. */
  page: number
  max_page: number
  total_num: number
}

/** The number of logins between two uploads of the progress. */
const UPLOAD_INTERVAL = 3000
const MAIN_CHAPTER = 1

/** Stores the last received state of each rank list. */
export class RankModel {
  readonly rank_list: RankListRecord[] = []
  rankCrossStatus: number | undefined
  time_count = 0

  GetRankInfoByType(type: number): RankListRecord | null {
    return this.rank_list.find(record => record.type === type) ?? null
  }

  GetRankCrossStatus(): boolean {
    return this.rankCrossStatus === CROSS_RANKS_AVAILABLE
  }

  /** The first page replaces the stored list, later pages extend it. A page that arrives twice counts once. */
  SetRankInfo({ rank_data_list }: Messages["rank.rank_data_list_s2c"]): void {
    for (const { type, page, max_page, total_num, rank_info, my_rank_info = null } of rank_data_list) {
      const known = this.GetRankInfoByType(type)
      if (page === 1) {
        const record = {
          type,
          rank_list: sortByRank(rank_info),
          my_info: my_rank_info,
          page,
          // Some servers only send the number of rows.
          max_page: Math.max(max_page, rank_info.length && Math.ceil(total_num / rank_info.length)),
          total_num,
        }
        if (known) Object.assign(known, record)
        else this.rank_list.push(record)
      } else if (known && page > known.page) {
        known.page = page
        known.rank_list = sortByRank([...known.rank_list, ...rank_info])
      }
    }
  }

  SetRankCrossStatus({ status }: Messages["rank.rank_cross_status_s2c"]): void {
    this.rankCrossStatus = status
  }

  /** Sends the player's progress to the platform's friend ranking, at every 3001st call. */
  checkShow(): void {
    this.time_count++
    if (this.time_count <= UPLOAD_INTERVAL) return
    this.time_count = 0
    const chapter = chapterDataCache.curChapterId
    PlatformUtil.setUserCloudStorage(IS(LoginDataCache).roleId, chapter, MAIN_CHAPTER)
  }
}

function sortByRank(rows: readonly RankRow[]): RankRow[] {
  return [...rows].sort((a, b) => a.rank - b.rank)
}
