/*
 * Lays out a titled window around one growing list, whose rows are sheets with a single bold
 * label.
 */
import { Label, List, Sheet, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="server" height={72}>
    <Label name="txtServer" bold />
  </Sheet>
)

export default (
  <Window title="Realms that take part" container="content" width={600} height={500}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
