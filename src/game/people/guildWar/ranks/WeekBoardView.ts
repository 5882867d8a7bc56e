import type { Messages } from "../../../../../build/generated/messages"
import type { Prize } from "../../rank/public/Prizes"
import { GvGEventDefine, GvGWeekRankType } from "../GvGDefine"
import { WarBoardView } from "./WarBoardView"
import { prefixOf, warTerm } from "./warTerm"

type WeekRanks = Messages["gvg.gvg_week_rank_s2c"]
const kinds = [GvGWeekRankType.Guild, GvGWeekRankType.Player]

/** A board about this week's places, of guilds and of heroes. */
export abstract class WeekBoardView extends WarBoardView {
  readonly #ranks = new Map<GvGWeekRankType, WeekRanks>()

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_WEEK_RANK_BACK, ranks => {
      this.#ranks.set(ranks.type, ranks)
      this.show()
    })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    for (const kind of kinds) ISN("GvGControl").reqGvGWeekRank(kind)
  }

  override onBeforeClose(): void {
    super.onBeforeClose()
    this.#ranks.clear()
  }

  /** Draws what is chosen now. */
  protected abstract show(): void

  protected showWeek(kind: GvGWeekRankType, prizes?: readonly Prize[], isKnown = true): void {
    const ranks = isKnown ? this.#ranks.get(kind) : undefined
    const term = warTerm()
    const rankType = kind === GvGWeekRankType.Guild ? term?.family_rank_cross_id : term?.self_rank_cross_id
    const told = ranks?.rank_info ?? []
    const rows = [...told.slice(0, this.podiumSize), ...told.slice(this.podiumSize).sort((a, b) => a.rank - b.rank)]
    this.showBoard({ kind, prizes, prefix: prefixOf(rankType), rows, own: ranks?.my_rank_info })
  }
}
