/*
 * Lays out a window with one scrolling list. Its single kind of row can be a heading on a coloured
 * band or a name with its value, and the view picks one of the two.
 */
import { Label, List, Node, Plain, Well, Window } from "../../../ui/kit"

const row = (
  <Node name="itemAttribute" width={560} height={48}>
    <Plain name="imgTitle" width={560} height={44} look="coral" radius={22} />
    <Label name="txtTitle" on="coral" width={500} />
    <Label name="txtName" color="soft" align="left" left={20} width={340} />
    <Label name="txtValue" bold align="right" right={20} width={170} />
  </Node>
)

export default (
  <Window title="Attributes" width={624} height={900}>
    <Well grow>
      <List name="scroll" row={row} gap={4} />
    </Well>
  </Window>
)
