/*
 * Lays out a window with a single list of `sheetItem` that scrolls sideways.
 */
import { List, Well, Window } from "../../../ui/kit"
import { sheetItem } from "./sheetItem"

export default (
  <Window title="Fair" gap={16}>
    <Well width={600} height={196}>
      <List name="scroll" row={sheetItem} horizontal width={584} height={180} gap={4} pad={4} />
    </Well>
  </Window>
)
