import type { ArenaRecord, Competitor, Messages, Opponent, SoloSide } from "../../../../build/generated/messages"
import { CompetitorKey } from "../../../config/contract/arena"
import { PvpEventDefine } from "./PvpDefine"

declare global {
  interface Singletons {
    PvpDataCache: PvpDataCache
  }
}

/** Stores the last received state of the arena, of friendly duels and of the tournament. */
export class PvpDataCache {
  enemyList: readonly Opponent[] = []
  /** The number of arena tickets bought today. */
  buy_times = 0
  /** The number of tournament tickets bought today. */
  buy_times_cross = 0
  rankList?: Messages["arena.arena_rank_list_s2c"]
  recordList: readonly ArenaRecord[] = []
  /** The last friendly duel, which the player can share. */
  cacheSoloData?: { atk_role: SoloSide; def_role: SoloSide; vid: number; win_id: number }
  CrossPvpInfo?: Messages["cross_pvp.cross_pvp_info_s2c"]
  /** The received rows of the player's grade, sorted by rank. */
  CrossPvpRankList: readonly Competitor[] = []
  cur_page = 0
  max_page = 0
  /** The number of rows on all pages, 0 until the first page arrives. */
  total_num = 0

  /** Clears the rank list. Its first page must be requested again. */
  initRankList(): void {
    this.CrossPvpRankList = []
    this.cur_page = this.max_page = this.total_num = 0
  }

  /** Adds a page. Its entries replace those of the same players. */
  updateRankList(entries: readonly Competitor[]): void {
    const received = new Set(entries.map(({ role_id }) => role_id))
    this.#setRankList([...this.CrossPvpRankList.filter(({ role_id }) => !received.has(role_id)), ...entries])
  }

  updateRankListInfo(changes: readonly Competitor[]): void {
    const changed = new Map(changes.map(entry => [entry.role_id, entry]))
    this.#setRankList(this.CrossPvpRankList.map(entry => changed.get(entry.role_id) ?? entry))
  }

  #setRankList(list: Competitor[]): void {
    this.CrossPvpRankList = list.sort((a, b) => extOf(a, CompetitorKey.Rank) - extOf(b, CompetitorKey.Rank))
    normalEvent.emit(PvpEventDefine.CROSS_PVP_INFO_UPDATE)
  }
}

/** Returns a value from the `ext_list` of a competitor or of the tournament, 0 if it is missing. */
export function extOf(
  { ext_list }: { readonly ext_list: readonly { readonly k: number; readonly v: number }[] },
  key: number,
): number {
  return ext_list.find(({ k }) => k === key)?.v ?? 0
}
