import { hasFreePack } from "./ActivitySevenDataCache"
import { DaysView, Page } from "./DaysView"
import { firstWeek } from "./SevenDefine"

/** Everybody's first seven days. */
export class ActivitySevenView extends DaysView {
  protected readonly week = firstWeek

  override onInit(): void {
    super.onInit()
    this.closesOn("btnClose", "imgMask")
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(firstWeek.days[0]!))
    for (const page of [Page.Tasks, Page.Packs]) this.onClick(`tabs/tab${page}`, () => this.turnTo(page))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.turnTo(Page.Tasks)
  }

  makeWay(): void {
    this.close()
    uiMgr.close("ActivityOpenListView")
  }

  override turnTo(page: Page): void {
    super.turnTo(page)
    for (const other of [Page.Tasks, Page.Packs]) {
      this.need(`tabs/tab${other}/normal`).active = other !== page
      this.need(`tabs/tab${other}/selected`).active = other === page
    }
  }

  override show(): void {
    super.show()
    const { days } = firstWeek
    this.need("tabs/tab0/red").active = days.some(type => ISN("ActivityDataCache").GetTaskRedNum(type) > 0)
    this.need("tabs/tab1/red").active = days.some(hasFreePack)
  }
}
