import type { Messages } from "../../../../../build/generated/messages"
import { GvGWeekRankType } from "../../../../config/contract/guildWar"
import type { Prize } from "../../rank/public/Prizes"
import { GvGEventDefine } from "../GvGDefine"
import { WarBoardView } from "./WarBoardView"
import { prefixOf, warTerm } from "./warTerm"

type WeekRanks = Messages["gvg.gvg_week_rank_s2c"]
const kinds = [GvGWeekRankType.Guild, GvGWeekRankType.Player]

/** A board with the weekly rank lists of guilds and players. It requests both on each opening. */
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

  /** Shows the selected tab. */
  protected abstract show(): void

  /** Shows a weekly rank list. With `isKnown` false the ranks stay empty. */
  protected showWeek(kind: GvGWeekRankType, prizes?: readonly Prize[], isKnown = true): void {
    const ranks = isKnown ? this.#ranks.get(kind) : undefined
    const term = warTerm()
    const rankType = kind === GvGWeekRankType.Guild ? term?.family_rank_cross_id : term?.self_rank_cross_id
    const all = ranks?.rank_info ?? []
    const rows = [...all.slice(0, this.podiumSize), ...all.slice(this.podiumSize).sort((a, b) => a.rank - b.rank)]
    this.showBoard({ kind, prizes, prefix: prefixOf(rankType), rows, own: ranks?.my_rank_info })
    if (isKnown && !ranks) this.clearPodium()
  }
}
