import { Node, Token } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <RowGroups row={<ParkRow owner height={122} />} {...PAGE} />
    <Token name="btnRefresh" glyph="clockwise-rotation" look="gold" size={64} left={8} top={0} />
  </Node>
)
