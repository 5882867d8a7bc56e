import { Texts } from "../../../../build/generated/texts"
import type { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"

const leagues = [1, 2, 3, 4]
const names = [Texts.Paper, Texts.Silver, Texts.Gold, Texts.Crown]

/** Creates the tabs of the nodes `league1` to `league4` below `root`, and writes their names. */
export function leagueTabs(view: BaseView, root: string, onTap: (league: number) => void): TabRow {
  const tabs = new TabRow(view, `${root}/league`, leagues, onTap)
  for (const [i, league] of leagues.entries()) tabs.title(league, GetLanguage_UI(names[i]!))
  return tabs
}
