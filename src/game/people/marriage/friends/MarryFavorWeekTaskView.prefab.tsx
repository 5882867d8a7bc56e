/*
 * Lays out the weekly tasks as a list under a notice.
 */
import { Label, List, TaskRow, Window } from "../../../../ui/kit"

export default (
  <Window title="Kind deeds">
    <Label text="New ones every Monday" color="soft" width={560} />
    <List name="tasks" row={<TaskRow />} height={404} />
  </Window>
)
