/*
 * Lays out a window with a row for two names, a row for the total and a well with the rows below.
 * The total and the list are both built from `compareRow`, so one fill function, `showPair`,
 * serves both.
 */
import { Label, Node, Well, Window } from "../../../ui/kit"
import { compareRow } from "../../shared/attributes/compareBlocks"
import { RowGroups } from "../../shared/attributes/RowGroups"

export default (
  <Window title="Where it comes from" height={672} gap={8}>
    {/* Above the columns of values. */}
    <Node name="names" width={620} height={28}>
      <Label name="txtMe" size="small" bold color="soft" width={148} x={88} />
      <Label name="txtOther" size="small" bold color="soft" width={148} x={244} />
    </Node>
    <Node name="total" width={620} height={52}>
      {compareRow()}
    </Node>
    <Well width={632} grow pad={8}>
      <RowGroups width={620} row={compareRow()} titled={false} />
    </Well>
  </Window>
)
