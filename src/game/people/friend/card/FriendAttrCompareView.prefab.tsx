/*
 * Lays out the comparison window: a heading line with one caption for each player, above a
 * scrolling area of grouped rows from compareRow, which holds both values.
 */
import { Label, Node, Well, Window } from "../../../../ui/kit"
import { compareRow } from "../../../shared/attributes/compareBlocks"
import { RowGroups } from "../../../shared/attributes/RowGroups"

export default (
  <Window title="Side by side" height={1096}>
    <Node width={620} height={28}>
      <Label text="You" size="small" bold color="soft" width={116} x={88} />
      <Label text="Them" size="small" bold color="soft" width={116} x={244} />
    </Node>
    <Well width={632} grow pad={4}>
      <RowGroups width={620} row={compareRow()} />
    </Well>
  </Window>
)
