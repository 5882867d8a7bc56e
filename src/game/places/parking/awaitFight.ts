import { MAIN_SCREEN } from "../../../ui/view/UIMgr"

/** Leaves all screens and the current fight, until the requested fight or replay is received. */
export function awaitFight(): void {
  // On maps with their own scene no fight can start.
  if (battleMain.isHalted) return
  uiMgr.closeAllView(MAIN_SCREEN)
  uiMgr.getOpenView("MainView")?.setIndex(0)
  battleMain.enterChapter()
}
