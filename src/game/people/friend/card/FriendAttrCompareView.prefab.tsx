import { Well, Window } from "../../../../ui/kit"
import { compareRow } from "../../../shared/attributes/compareBlocks"
import { RowGroups } from "../../../shared/attributes/RowGroups"

export default (
  <Window title="Side by side" height={1052}>
    <Well width={632} grow pad={4}>
      <RowGroups width={620} row={compareRow()} />
    </Well>
  </Window>
)
