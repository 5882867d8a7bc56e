import { Label } from "../../../../engine/components/Label"
import type { BaseView } from "../../../../ui/view/BaseView"

/** The texts of the tabs, by their numbers. */
type Titles = Readonly<Record<number, number>>

/** Names the `RankTabs` in a node of a view; a tap on one is told. */
export function listenToTabs(view: BaseView, root: string, titles: Titles, choose: (tab: number) => void): void {
  for (const [tab, title] of Object.entries(titles)) {
    const path = `${root}/btnTab${tab}`
    for (const side of ["normal", "selected"]) view.need(`${path}/${side}/txtName`, Label).text = GetLanguage(title)
    view.onClick(path, () => choose(Number(tab)))
  }
}

export function showChosenTab(view: BaseView, root: string, titles: Titles, chosen: number): void {
  for (const tab of Object.keys(titles)) {
    view.need(`${root}/btnTab${tab}/normal`).active = Number(tab) !== chosen
    view.need(`${root}/btnTab${tab}/selected`).active = Number(tab) === chosen
  }
}
