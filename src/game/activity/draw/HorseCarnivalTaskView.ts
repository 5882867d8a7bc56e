import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { showBanner } from "./banners"

/** The tasks of the mount pool and of the slumber party. */
export class HorseCarnivalTaskView extends EventTasksView {
  override readonly rules: EventTasks = { isUncapped: true }

  override onAfterOpen(): void {
    super.onAfterOpen()
    showBanner(this, this.openArgs[0])
  }
}
