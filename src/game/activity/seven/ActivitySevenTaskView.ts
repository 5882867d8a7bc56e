import { DaysView, Page } from "./DaysView"
import { trialWeek } from "./SevenDefine"

/** The days of the trial, as a part of its hub. */
export class ActivitySevenTaskView extends DaysView {
  declare openArgs: [page: Page]
  protected readonly week = trialWeek

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.turnTo(this.openArgs[0])
  }

  override turnTo(page: Page): void {
    super.turnTo(page)
    this.need("days/prize").active = page === Page.Tasks
  }

  makeWay(): void {
    uiMgr.close("ActivitySevenView2")
    uiMgr.close("ActivityOpenListView")
  }
}
