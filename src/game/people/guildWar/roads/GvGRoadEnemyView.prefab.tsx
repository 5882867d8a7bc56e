/*
 * Lays out a window around a single list and leaves the title to the view.
 */
import { List, Well, Window } from "../../../../ui/kit"
import { LineRow } from "../parts"

export default (
  <Window title="" look="danger" width={684} height={828}>
    <Well grow width={640}>
      <List name="scroll" row={<LineRow />} />
    </Well>
  </Window>
)
