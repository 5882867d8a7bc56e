import { isGuideDone } from "./guideMarks"

declare global {
  interface Singletons {
    GuideModel: GuideModel
  }
}

/** Starts tutorials, if they may start. */
export class GuideModel {
  /** The current step's `open_param`, for other screens. */
  guideParam = ""
  /** 1: new equipment has arrived, and its tutorial should start. */
  newHeadGuide = 0

  openGuide(id: number): void {
    const first = configGuide.getDataByList("id", id)?.[0]
    if (!first || uiMgr.isOpenGuide || isGuideDone(id)) return
    // While a tutorial runs, only the views that it allows can open.
    if (first.view.length) this.jumpView(first.view)
    uiMgr.isOpenGuide = true
    ISN("GuideView").open(id)
  }

  /** Opens a panel of the main screen (["MainView", tab, sub tab]), or another view. */
  jumpView([name, tab, subTab]: readonly unknown[]): void {
    if (name === "MainView")
      ISN("MainViewModel").TryJumpToMainViewPanel(Number(tab ?? 0), Number(subTab ?? 0) || undefined)
    else uiMgr.openNamed(String(name))
  }
}
