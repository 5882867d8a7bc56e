/*
 * Lays out grouped rows with a refresh button. The rows include their own gap: 8 of the 118 stay
 * empty.
 */
import { Column, Node, Token } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, ParkRow } from "./parts"

export default (
  <Node {...PAGE}>
    <Column width={PAGE.width} height={PAGE.height - 16} top={16}>
      <RowGroups row={<ParkRow owner height={118} space={8} />} width={PAGE.width}>
        <Token name="btnRefresh" glyph="clockwise-rotation" look="gold" size={44} left={0} top={4} />
      </RowGroups>
    </Column>
  </Node>
)
