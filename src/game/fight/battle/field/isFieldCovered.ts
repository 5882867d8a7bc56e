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

/** Whether a window darkens the field. */
export function isFieldDimmed(): boolean {
  return uiMgr.openList.some(({ node }) => overlays.some(name => node.find(name)?.activeInHierarchy))
}

/** The names of the dark overlays behind windows. */
const overlays = ["imgMask", "imgStill", "imgShade"]

/** Whether a view has a background that fills the screen. Windows leave the field visible around them. */
function covers(view: Node | null | undefined): boolean {
  const background = view?.find("imgBg")
  return !!background?.activeInHierarchy && background.width >= stage.width && background.height >= stage.height
}
