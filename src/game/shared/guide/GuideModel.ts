import { isGuideDone } from "./guideMarks"

declare global {
  interface Singletons {
    GuideModel: GuideModel
  }
}

/** Decides whether a tutorial may start. */
export class GuideModel {
  /** What the step on screen tells other screens about itself. */
  guideParam = ""
  /** 1: new equipment wants to be explained. */
  newHeadGuide = 0

  openGuide(id: number): void {
    const first = configGuide.getDataByList("id", id)?.[0]
    if (!first || uiMgr.isOpenGuide || isGuideDone(id)) return
    // Once the tutorial runs, views open only as it says.
    if (first.view.length) this.jumpView(first.view)
    uiMgr.isOpenGuide = true
    ISN("GuideView").open(id)
  }

  /** The main screen with tab and sub tab, or any other view. */
  jumpView([name, tab, subTab]: readonly unknown[]): void {
    if (name === "MainView")
      ISN("MainViewModel").TryJumpToMainViewPanel(Number(tab ?? 0), Number(subTab ?? 0) || undefined)
    else uiMgr.openNamed(String(name))
  }
}
