import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"

/** Whether a page covers the whole field. */
export function isFieldCovered(): boolean {
  // The previous page of the bottom bar stays open while the current one is loading.
  const pages = uiMgr.getView("MainView")?.tabPanel
  if (pages) for (const page of pages.values()) if (page.isActive && covers(page.node)) return true
  for (const name of uiMgr.openFullScreenNum) {
    const view = uiMgr.allViews.get(name)
    // Entries without a view always cover the screen.
    if (!view || covers(view.node)) return true
  }
  return false
}

/** Whether a view has a background that fills the screen. Windows leave the field visible around them. */
function covers(view: Node | null | undefined): boolean {
  const background = view?.find("imgBg")
  return !!background?.activeInHierarchy && background.width >= stage.width && background.height >= stage.height
}
