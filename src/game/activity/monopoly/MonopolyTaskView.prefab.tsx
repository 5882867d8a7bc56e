import { Button } from "../../../ui/kit"
import { TaskWindow } from "../common/parts"
import { town } from "./skin"

export default (
  <TaskWindow title="Tasks" thing="check-mark" {...town}>
    <Button name="btnDouble" text="Double it!" icon="upgrade" look="gold" width={260} />
  </TaskWindow>
)
