/*
 * Adds a row of tabs and their red dots to the shared day view. A tap on a tab runs `showPage`,
 * whose base version calls `show`, and that refreshes the dots as well.
 */
import { TabRow } from "../../../ui/widgets/TabRow"
import { hasFreePack } from "../framework/freePacks"
import { DaysView, Page } from "./DaysView"
import { firstWeek } from "./SevenDefine"

/** The tasks and packs of a player's first seven days. */
export class ActivitySevenView extends DaysView {
  protected readonly week = firstWeek
  #tabs!: TabRow<Page>

  override onInit(): void {
    super.onInit()
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(firstWeek.days[0]!))
    this.#tabs = new TabRow(this, "tabs/tab", [Page.Tasks, Page.Packs], page => this.showPage(page))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // Each opening starts on the tasks, whichever page was shown before.
    this.showPage(Page.Tasks)
  }

  closeForJump(): void {
    this.close()
    uiMgr.close("ActivityOpenListView")
  }

  override showPage(page: Page): void {
    super.showPage(page)
    this.#tabs.choose(page)
  }

  override show(): void {
    super.show()
    const { days } = firstWeek
    // A dot covers all seven days, not just the selected one.
    this.#tabs.dot(
      Page.Tasks,
      days.some(type => ISN("ActivityDataCache").GetTaskRedNum(type) > 0),
    )
    this.#tabs.dot(Page.Packs, days.some(hasFreePack))
  }
}
