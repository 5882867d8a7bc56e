import { PanelTabType } from "../../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import type { ResItem } from "../../shared/widgets/ResItems"

/** Where the page of gems sells gold and diamonds. */
const sections: Readonly<Record<number, number>> = { 1: 4, 2: 0 }

/** Leads to a page of the shop. Whatever lies over it closes, unless it can't be shown. */
export function goShopping(page: PanelTabType, section?: number): void {
  const args = section === undefined ? [] : [section]
  if (ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Shop, page, args)) uiMgr.closeAllView(MAIN_SCREEN)
}

/** An event's currencies, of which the shop sells gold and diamonds. */
export function coinsOf(gtids: readonly number[]): ResItem[] {
  return gtids.map(id =>
    id in sections ? { id, showAdd: true, jump: () => goShopping(PanelTabType.Shop_Gem, sections[id]) } : id,
  )
}
