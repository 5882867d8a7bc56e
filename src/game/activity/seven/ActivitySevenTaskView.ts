import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { DaysView, Page } from "./DaysView"
import { trialWeek } from "./SevenDefine"

/** The tasks and packs of the trial's days. A page of `ActivitySevenView2`. */
export class ActivitySevenTaskView extends DaysView {
  declare openArgs: [page: Page]
  protected readonly week = trialWeek

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.showPage(this.openArgs[0])
  }

  override showPage(page: Page): void {
    super.showPage(page)
    this.need("days/prize").active = page === Page.Tasks
    this.need("txtTitle", Label).text = GetLanguage_UI(page === Page.Tasks ? Texts.TrialTasks : Texts.TrialGifts)
  }

  closeForJump(): void {
    uiMgr.close("ActivitySevenView2")
  }
}
