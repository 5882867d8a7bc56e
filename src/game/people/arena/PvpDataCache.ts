import type { ArenaRecord, Competitor, Messages, Opponent, SoloSide } from "../../../../build/generated/messages"
import { CompetitorKey, PvpEventDefine } from "./PvpDefine"

declare global {
  interface Singletons {
    PvpDataCache: PvpDataCache
  }
}

/** What the server told last of the arena, of duels and of the competition. */
export class PvpDataCache {
  enemyList: readonly Opponent[] = []
  /** Tickets bought so far. */
  buy_times = 0
  buy_times_cross = 0
  rankList?: Messages["arena.arena_rank_list_s2c"]
  recordList: readonly ArenaRecord[] = []
  /** The last friendly duel, to be shared. */
  cacheSoloData?: { atk_role: SoloSide; def_role: SoloSide; vid: number; win_id: number }
  CrossPvpInfo?: Messages["cross_pvp.cross_pvp_info_s2c"]
  /** By place, as far as pages have come. */
  CrossPvpRankList: readonly Competitor[] = []
  cur_page = 0
  max_page = 0
  /** How many there are in all; 0 until the first page has come. */
  total_num = 0

  /** Forgets the list: its first page has to come again before others. */
  initRankList(): void {
    this.CrossPvpRankList = []
    this.cur_page = this.max_page = this.total_num = 0
  }

  /** Another page; whoever is known already is told of anew. */
  updateRankList(entries: readonly Competitor[]): void {
    const told = new Set(entries.map(({ role_id }) => role_id))
    this.#setRankList([...this.CrossPvpRankList.filter(({ role_id }) => !told.has(role_id)), ...entries])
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

/** Something told of a competitor, or of the competition; 0 where it is left out. */
export function extOf(
  { ext_list }: { readonly ext_list: readonly { readonly k: number; readonly v: number }[] },
  key: number,
): number {
  return ext_list.find(({ k }) => k === key)?.v ?? 0
}
