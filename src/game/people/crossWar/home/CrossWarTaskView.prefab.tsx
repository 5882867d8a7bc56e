/*
 * Holds one list of task rows, which the view fills.
 */
import { List, Node, RichTaskRow } from "../../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <List name="listTasks" row={<RichTaskRow />} width={660} height={1012} top={150} />
  </Node>
)
