import type { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import type { BaseTabView } from "../../../../ui/view/BaseTabView"

/** Whether a page lies over all of the field, so that nobody can see it. */
export function isFieldCovered(): boolean {
  const main = uiMgr.allViews.get("MainView") as BaseTabView | undefined
  if (covers(main?.curPanel?.node)) return true
  for (const name of uiMgr.openFullScreenNum) {
    const view = uiMgr.allViews.get(name)
    // What isn't a view of its own covers the screen by its nature.
    if (!view || covers(view.node)) return true
  }
  return false
}

/** Windows leave something visible around them; the paper of a page doesn't. */
function covers(view: Node | null | undefined): boolean {
  const paper = view?.find("imgBg")
  return !!paper?.activeInHierarchy && paper.width >= stage.width && paper.height >= stage.height
}
