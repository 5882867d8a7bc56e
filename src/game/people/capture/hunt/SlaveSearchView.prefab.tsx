import { Button, Node } from "../../../../ui/kit"
import { RowGroups } from "../../../shared/attributes/RowGroups"
import { PAGE, Target } from "../parts"

export default (
  <Node {...PAGE}>
    <RowGroups row={<Target height={118} />} titleHeight={78} space={4} {...PAGE}>
      <Button
        name="btnRefresh"
        icon="clockwise-rotation"
        text="Others"
        label="txtWait"
        look="sky"
        small
        width={170}
        left={0}
        top={0}
      />
    </RowGroups>
  </Node>
)
