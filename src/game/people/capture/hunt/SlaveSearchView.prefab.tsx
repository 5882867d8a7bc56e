import { Button, Column } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, Target } from "../parts"

export default (
  <Column {...PAGE} gap={16}>
    <RowGroups row={<Target height={118} />} width={PAGE.width} />
    <Button name="btnRefresh" icon="clockwise-rotation" text="Others" label="txtWait" look="sky" width={240} />
  </Column>
)
