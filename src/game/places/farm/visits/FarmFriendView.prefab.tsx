/*
 * A panel with a list of farms and a text for when no friend has one.
 */
import { Empty } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { FarmList } from "./parts"

export default (
  <Panel still title="Friends' farms" height={916}>
    <FarmList name="scroll" height={776} />
    <Empty text="No friend has a farm yet" glyph="barn" top={360} />
  </Panel>
)
