import { Node, Well, Window } from "../../../ui/kit"
import { compareRow } from "../../shared/attributes/compareBlocks"
import { RowGroups } from "../../shared/attributes/RowGroups"

export default (
  <Window title="Where it comes from" height={640}>
    <Node name="total" width={620} height={52}>
      {compareRow()}
    </Node>
    <Well width={632} grow pad={8}>
      <RowGroups width={620} row={compareRow()} titled={false} />
    </Well>
  </Window>
)
