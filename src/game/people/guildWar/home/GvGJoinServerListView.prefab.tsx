/*
 * Lays out a window with a scrolling list whose row template has a single label for the view to
 * fill.
 */
import { Label, List, Sheet, Well, Window } from "../../../../ui/kit"

const row = (
  <Sheet name="itemServer" height={72}>
    <Label name="txtServer" bold />
  </Sheet>
)

export default (
  <Window title="Realms at war" height={500} width={560}>
    <Well grow width={500}>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
