/*
 * Fills the window for the end of a season from the message passed on opening. `showOutcome` sets
 * the league and the rewards, and the texts about league, place and points are written here.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { showOutcome } from "./showOutcome"

/** The guild's result at the end of a season. */
export class GvGSeasonResultView extends BaseView {
  declare openArgs: [result: Messages["gvg.gvg_settlement_season_s2c"]]

  override onAfterOpen(): void {
    // `ranking` is the key of the league, while `rank` is the guild's place.
    const [{ ranking, rank, score, reward_list }] = this.openArgs
    showOutcome(this, ranking, reward_list)
    const league = configFamiliybrawl_rank.getDataByKey(ranking)?.rank_name ?? ""
    this.need("content/txtEnded", Label).text = textWith(Texts.GuildEndsInLeague, league)
    this.need("content/txtPlace", Label).text = textWith(Texts.PlaceOfTheSeason, rank)
    this.need("content/txtScore", Label).text = `${GetLanguage(Texts.PointsOfSeason)}: ${score}`
  }
}
