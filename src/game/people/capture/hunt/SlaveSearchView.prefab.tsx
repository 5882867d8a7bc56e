import { Button, Label, List, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

const ROW = { width: PAGE.width - 16, height: 112 }
const TITLE = 88

/** Filled by a `RowGroup`. */
const group = (
  <Node name="group" width={ROW.width} height={TITLE + ROW.height} anchorY={1}>
    <Label name="txtTitle" size="name" align="left" left={8} top={28} width={420} />
    <Button
      name="btnRefresh"
      icon="clockwise-rotation"
      text="Others"
      label="txtWait"
      look="sky"
      small
      width={170}
      right={0}
      top={14}
    />
    <Node
      name="rows"
      {...ROW}
      top={TITLE}
      anchorY={1}
      components={[{ type: "Layout", kind: "vertical", spacingY: 12 }]}
    >
      <Target height={ROW.height} />
    </Node>
  </Node>
)

export default (
  <Node {...PAGE}>
    <List name="scroll" row={group} gap={8} {...PAGE} />
  </Node>
)
