import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { GvGDataCache } from "./GvGDataCache"

const [NONE_PICTURE, NONE] = ["gvg_icon_qingtong", Texts.NoLeagueYet]

/** The sign and the name of a league, on a `LeagueBadge`; 0 for a guild that has none yet. */
export function showLeague(view: BaseView, node: Node, league: number): void {
  const row = configFamiliybrawl_rank.getDataByKey(league)
  view.loadIcon(need(node, "imgLeague", Sprite), "icon_gvg", row?.rank_picture ?? NONE_PICTURE)
  need(node, "txtLeague", Label).text = row?.rank_name ?? GetLanguage(NONE)
}

/** How many points are missing to the next league; nothing in the highest, and for a guild that has none yet. */
export function pointsToNext(league: number, score: number): number | undefined {
  const next = league > 0 ? configFamiliybrawl_rank.getDataByKey(league + 1) : undefined
  return next && Math.max(0, next.point_require - score)
}

/** The button to the season, while there is one. */
export function showSeason(button: Node, label = "Label"): void {
  const { curSeason } = IS(GvGDataCache)
  button.active = curSeason > 0
  need(button, label, Label).text = format(GetLanguage(Texts.Season), curSeason)
}

/** Where somebody comes from; only wars across realms tell. */
export function serverTag(server: number): string {
  return IS(GvGDataCache).ifCross === 1 ? `[s${server}]` : ""
}
