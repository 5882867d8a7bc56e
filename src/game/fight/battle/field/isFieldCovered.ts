import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"

/** Whether a page covers the whole field. */
export function isFieldCovered(): boolean {
  if (covers(uiMgr.getView("MainView")?.curPanel?.node)) return true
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
