import { eventTasks } from "../common/eventTasks"
import { showLand } from "./lands"

/** The tasks of the mounts' pool and of the pyjama party. */
export class HorseCarnivalTaskView extends eventTasks({ isUncapped: true }) {
  override onAfterOpen(): void {
    super.onAfterOpen()
    showLand(this, this.openArgs[0])
  }
}
