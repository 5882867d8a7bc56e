import { RichTaskRow } from "../../../ui/kit"
import { TaskWindow } from "../common/parts"
import { pond } from "./skin"

export default (
  <TaskWindow title="Hammers to earn" thing="tasks_teal" row={<RichTaskRow bar={false} />} {...pond} height={860} />
)
