/** One tap, as somebody would who plays for the first time. Runs in the page. */
export function tapAsNewcomer(): void {
  const { tap } = shared["engine/input"]
  const { findInScene } = shared["engine/scene"]
  const isShown = (path: string) => !!findInScene(path)?.activeInHierarchy
  const tryTap = (path: string) => {
    if (!isShown(path)) return false
    try {
      tap(path)
      return true
    } catch {
      // Something lies over it.
      return false
    }
  }

  const guide = "UIRoot/GuideView/GuideView"
  const piece = "UIRoot/NormalView/EquipEditView/panels/offered"
  const main = "UIRoot/NormalView/MainView/subRoots"
  if (tryTap(`${guide}/btnClick`) || tryTap(`${guide}/btnMask`)) return
  if (isShown(piece)) {
    const isBetter = isShown(`${piece}/head/txtBetter`)
    if (tryTap(`${piece}/buttons/${isBetter ? "btnWear" : "btnSell"}`)) return
  }
  const dialog = uiMgr.GetTopOpenView(["MainView", "BattleHubView", "GuideView"])
  if (dialog) {
    dialog.close()
    return
  }
  if (isShown(`${main}/taskRoot/mark/done`) && tryTap(`${main}/taskRoot`)) return
  tryTap(`${main}/boxRoot/btnBox`)
}
