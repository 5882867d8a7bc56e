/*
 * Fills the window for the end of a week. `showOutcome` sets the league and the rewards. The place
 * is shown in any case, while the other lines become empty texts when they don't apply.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { pointsToNext } from "../league"
import { showOutcome } from "./showOutcome"

/** The guild's result at the end of a week. */
export class GvGWeekResultView extends BaseView {
  declare openArgs: [result: Messages["gvg.gvg_settlement_week_s2c"]]

  override onAfterOpen(): void {
    const [{ rank, ranking, old_ranking, score, reward_list }] = this.openArgs
    showOutcome(this, ranking, reward_list)
    const place = textWith(Texts.WeeklyPlace, rank)
    this.need("content/txtPlace", Label).text = `${GetLanguage_UI(Texts.ThisWeeksPlace)}${place}`
    const hasLeague = ranking > 0
    this.need("content/txtScore", Label).text = hasLeague ? `${GetLanguage(Texts.PointsOfSeason)}: ${score}` : ""
    const league = configFamiliybrawl_rank.getDataByKey(ranking)?.rank_name ?? ""
    // Going from league 2 to 3 shows the line. Staying in 3 or falling back to 2 clears it.
    this.need("content/txtRisen", Label).text = ranking > old_ranking ? textWith(Texts.RisenToLeague, league) : ""
    const missing = hasLeague ? pointsToNext(ranking, score) : undefined
    // Only `undefined` clears the line, so 0 missing points would still be shown.
    this.need("content/txtNext", Label).text =
      missing === undefined ? "" : textWith(Texts.PointsToTheNextLeague, missing)
  }
}
