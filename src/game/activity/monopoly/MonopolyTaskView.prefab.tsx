/*
 * Lays out the task window in the town skin, with a button that leads to the double card.
 */
import { Button } from "../../../ui/kit"
import { TaskWindow } from "../common/parts"
import { town } from "./skin"

export default (
  <TaskWindow title="Tasks" thing="tasks_sky" {...town} height={1032}>
    <Button name="btnDouble" text="Double it!" icon="upgrade" look="gold" width={260} />
  </TaskWindow>
)
