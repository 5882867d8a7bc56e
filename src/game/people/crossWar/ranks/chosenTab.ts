/*
 * Labels the war's rank tabs, reports taps on them and marks the chosen one. Tapping marks nothing
 * by itself: the caller has to follow up with `showChosenTab`.
 */
import { Label } from "../../../../engine/components/Label"
import type { BaseView } from "../../../../ui/view/BaseView"
import { RankTabType, TabName } from "../CrossWarDefine"

/**
 * The values are part of the node names, so each needs a `btnTab` node with its number.
 */
const tabs = [RankTabType.personalRank, RankTabType.combatRank, RankTabType.killRank, RankTabType.serverRank]

/** Names the `RankTabs` in a node of a view; a tap on one is told. */
export function listenToTabs(view: BaseView, root: string, choose: (tab: RankTabType) => void): void {
  for (const tab of tabs) {
    const path = `${root}/btnTab${tab}`
    // Both states have their own label, and only one of them is visible after `showChosenTab`.
    for (const side of ["normal", "selected"])
      view.need(`${path}/${side}/txtName`, Label).text = GetLanguage(TabName[tab])
    view.onClick(path, () => choose(tab))
  }
}

export function showChosenTab(view: BaseView, root: string, chosen: RankTabType): void {
  for (const tab of tabs) {
    view.need(`${root}/btnTab${tab}/normal`).active = tab !== chosen
    view.need(`${root}/btnTab${tab}/selected`).active = tab === chosen
  }
}
