import { Label } from "../../../engine/components/Label"
import type { BaseView } from "../../../ui/view/BaseView"

const leagues = [1, 2, 3, 4]
/** What stands on a league's sign. */
const names = [999000203, 999000202, 999000205, 999000204]

/** Names the tabs `league1` to `league4` below a node; a tap on one is told. */
export function leagueTabs(view: BaseView, root: string, choose: (league: number) => void): void {
  for (const [i, league] of leagues.entries()) {
    for (const side of ["normal", "selected"])
      view.need(`${root}/league${league}/${side}/txtName`, Label).text = GetLanguage_UI(names[i]!)
    view.onClick(`${root}/league${league}`, () => choose(league))
  }
}

export function chooseTab(view: BaseView, root: string, chosen: number): void {
  for (const league of leagues) {
    view.need(`${root}/league${league}/normal`).active = league !== chosen
    view.need(`${root}/league${league}/selected`).active = league === chosen
  }
}
