import { RichTaskRow } from "../../../ui/kit"
import { TaskWindow } from "../common/parts"
import { pond } from "./skin"

export default (
  <TaskWindow title="Rounds to win" thing="tasks_teal" row={<RichTaskRow bar={false} />} {...pond} height={860} />
)
