import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

const NO_LEAGUE_PICTURE = "gvg_icon_qingtong"
const NO_LEAGUE = Texts.NoLeagueYet

/** Fills a `LeagueBadge`. `league`: 0 for guilds without a league. */
export function showLeague(view: BaseView, node: Node, league: number): void {
  const row = configFamiliybrawl_rank.getDataByKey(league)
  view.loadIcon(need(node, "imgLeague", Sprite), "icon_gvg", row?.rank_picture ?? NO_LEAGUE_PICTURE)
  need(node, "txtLeague", Label).text = row?.rank_name ?? GetLanguage(NO_LEAGUE)
}

/**
 * Returns the points that are missing for the next league, or undefined for guilds in the highest league and guilds
 * without a league.
 */
export function pointsToNext(league: number, score: number): number | undefined {
  const next = league > 0 ? configFamiliybrawl_rank.getDataByKey(league + 1) : undefined
  return next && Math.max(0, next.point_require - score)
}

/** Shows the season's number on a button. Hides the button if there is no season. */
export function showSeason(button: Node): void {
  const { curSeason } = ISN("GvGDataCache")
  button.active = curSeason > 0
  need(button, "txtSeason", Label).text = textWith(Texts.Season, curSeason)
}

/** Returns "[s1]", or "" if the war isn't cross-server. */
export function serverTag(server: number): string {
  return ISN("GvGDataCache").ifCross === 1 ? `[s${server}]` : ""
}
