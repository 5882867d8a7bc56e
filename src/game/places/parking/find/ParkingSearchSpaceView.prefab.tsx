import { Node, Token } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <RowGroups row={<ParkRow owner height={118} />} {...PAGE}>
      <Token name="btnRefresh" glyph="clockwise-rotation" look="gold" size={52} left={4} top={0} />
    </RowGroups>
  </Node>
)
