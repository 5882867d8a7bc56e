import { Texts } from "../../../../build/generated/texts"
import type { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"

const leagues = [1, 2, 3, 4]
/** What stands on a league's sign. */
const names = [Texts.Paper, Texts.Silver, Texts.Gold, Texts.Crown]

/** The tabs `league1` to `league4` below a node, with the names of the leagues. */
export function leagueTabs(view: BaseView, root: string, onTap: (league: number) => void): TabRow {
  const tabs = new TabRow(view, `${root}/league`, leagues, onTap)
  for (const [i, league] of leagues.entries()) tabs.title(league, GetLanguage_UI(names[i]!))
  return tabs
}
