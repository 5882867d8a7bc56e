import { ActivityType } from "../../../config/contract/activities"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { showBanner } from "./banners"

/** The tasks of the mount pool and of the slumber party. */
export class HorseCarnivalTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    // The tasks of the slumber party last as long as the event.
    daily: type => type === ActivityType.HorseCarnival,
    isUncapped: true,
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    showBanner(this, this.openArgs[0])
  }
}
