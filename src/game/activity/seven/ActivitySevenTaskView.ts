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
    const isTasks = page === Page.Tasks
    this.need("days/prize").active = isTasks
    // Without the prize, the days are centred.
    this.need("days").x = isTasks ? 0 : 63
    this.need("txtTitle", Label).text = GetLanguage_UI(isTasks ? Texts.TrialTasks : Texts.TrialGifts)
  }

  closeForJump(): void {
    uiMgr.close("ActivitySevenView2")
  }
}
