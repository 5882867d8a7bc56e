import { PanelTabType } from "../../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { type ResItem, shopSections } from "../../shared/widgets/ResItems"

/** Opens a page of the shop and closes all views above it. Does nothing more if the page can't be shown. */
export function goShopping(page: PanelTabType, section?: number): void {
  const args = section === undefined ? [] : [section]
  if (ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Shop, page, args)) uiMgr.closeAllView(MAIN_SCREEN)
}

/** Entries of a `ResourceStrip` for an event's currencies. Gold and diamonds get a button that opens the shop. */
export function coinsOf(gtids: readonly number[]): ResItem[] {
  return gtids.map(id =>
    id in shopSections ? { id, showAdd: true, jump: () => goShopping(PanelTabType.Shop_Gem, shopSections[id]) } : id,
  )
}
