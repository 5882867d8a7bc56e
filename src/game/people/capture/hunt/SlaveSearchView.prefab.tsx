import { Button, Node } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, Prey } from "../parts"

export default (
  <Node {...PAGE}>
    <RowGroups row={<Prey height={118} />} {...PAGE} />
    <Button
      name="btnRefresh"
      icon="clockwise-rotation"
      text="Others"
      label="txtWait"
      look="gold"
      small
      width={150}
      left={8}
      top={0}
    />
  </Node>
)
