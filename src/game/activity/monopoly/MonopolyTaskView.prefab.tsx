import { TaskWindow } from "../common/parts"
import { town } from "./skin"

export default <TaskWindow title="Tasks" thing="check-mark" {...town} />
