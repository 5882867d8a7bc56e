import type { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"

/** Creates the `TabRow` of the `RankTabs` below the node `root`. `titles`: text ids by tab. */
export function titledTabs<Tab extends number>(
  view: BaseView,
  root: string,
  titles: Readonly<Record<Tab, number>>,
  onTap: (tab: Tab) => void,
): TabRow<Tab> {
  const numbers = Object.keys(titles).map(Number) as Tab[]
  const tabs = new TabRow(view, `${root}/tabs/btnTab`, numbers, onTap)
  for (const tab of numbers) tabs.title(tab, GetLanguage(titles[tab]))
  return tabs
}
