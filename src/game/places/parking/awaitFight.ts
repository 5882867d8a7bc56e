import { MAIN_SCREEN } from "../../../ui/view/UIMgr"

/** Returns to the main screen and its chapter until the server sends the requested fight or replay. */
export function awaitFight(): void {
  // Maps with their own scene stop the chapter. Fights can't start there.
  if (battleMain.isHalted) return
  uiMgr.closeAllView(MAIN_SCREEN)
  uiMgr.getOpenView("MainView")?.setIndex(0)
  battleMain.enterChapter()
}
