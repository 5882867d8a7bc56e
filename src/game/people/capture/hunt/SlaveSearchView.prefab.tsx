import { Button, Column } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, Prey } from "../parts"

export default (
  <Column {...PAGE} gap={16}>
    <RowGroups row={<Prey height={118} />} width={PAGE.width} />
    <Button name="btnRefresh" icon="clockwise-rotation" text="Others" label="txtWait" look="sky" width={240} />
  </Column>
)
