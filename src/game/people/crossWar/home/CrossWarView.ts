import { Texts } from "../../../../../build/generated/texts"
import { ActivityType } from "../../../../config/contract/activities"
import { tip } from "../../../../ui/text/tip"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { TabWindow } from "../../../shared/TabWindow"

const { Cross_War_Overview, Cross_War_Rank, Cross_War_Task, Cross_War_Shop } = PanelTabType
/** Interval at which the view closes panels that the main screen has opened below it, in seconds. */
const MAIN_PANEL_INTERVAL = 3

/** The main window of the war, with tabs for the overview, ranks, tasks and the shop. */
export class CrossWarView extends TabWindow {
  override tabTypes = [Cross_War_Overview, Cross_War_Rank, Cross_War_Task, Cross_War_Shop]

  override onAfterOpenTab(): void {
    super.onAfterOpenTab()
    this.setIndex(Cross_War_Overview)
    this.every(MAIN_PANEL_INTERVAL, () => uiMgr.getOpenView("MainView")?.setIndex(0))
  }

  override onTabSelected(type: PanelTabType, index: number): void {
    const war = ISN("ActivityDataCache").GetActivityInfo(ActivityType.CrossWar)
    if (type === Cross_War_Task && war && !war.task_list.size) tip(Texts.NoWarTasksYet)
    else super.onTabSelected(type, index)
  }
}
