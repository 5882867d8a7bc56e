/*
 * Shows the event's tasks with rewards that follow the double card. When the state of the board
 * arrives, `show` runs again, so that a new card changes the rows and hides the button.
 */
import { ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { type EventTasks, EventTasksView, TaskLine } from "../common/EventTasksView"
import { isOpen } from "../common/gate"
import type { ActivityTaskInfo } from "../framework/ActivityDefine"
import { MonopolyEventDefine } from "./MonopolyDefine"

const RED = 0xff0000
const WHITE = 0xffffff

/** A task whose reward is doubled, and shown in red, with the double card. */
class BoardTask extends TaskLine {
  /**
   * Read from the cache on each access: 1, or 2 with the card.
   */
  override get times(): number {
    return ISN("MonopolyDataCache").multiplier
  }

  override onRender(task: ActivityTaskInfo): void {
    super.onRender(task)
    // Sets white as well, because a row that is rendered again may still be red.
    this.need("itemGrid/num", Label).color = this.times > 1 ? RED : WHITE
  }
}

export class MonopolyTaskView extends EventTasksView {
  override readonly rules: EventTasks = { daily: true, row: BoardTask }

  override onInit(): void {
    super.onInit()
    this.onClick("btnDouble", () => uiMgr.openView("MonopolyDoubleCardView"))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(MonopolyEventDefine.MONO_INFO_BACK, this.show)
  }

  override show(): void {
    super.show()
    // The offer disappears when the event is closed or the card is already active.
    this.need("btnDouble").active = isOpen(ActivityType.Monopoly) && ISN("MonopolyDataCache").multiplier === 1
  }
}
