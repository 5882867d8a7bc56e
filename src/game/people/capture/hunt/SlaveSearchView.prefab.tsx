/*
 * Lays out a list whose rows are whole groups, each with a title, a refresh button and a column of
 * targets. The group contains one target as the pattern, and its height is set for that single
 * row.
 */
import { Button, Label, List, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

const ROW = { width: PAGE.width - 16, height: 112 }
/**
 * Space above the targets. A group with one target is 82 + 112 = 194 high.
 */
const TITLE = 82

/** Filled by a `RowGroup`. */
const group = (
  <Node name="group" width={ROW.width} height={TITLE + ROW.height} anchorY={1}>
    <Label name="txtTitle" size="name" align="left" left={8} top={26} width={420} />
    <Button
      name="btnRefresh"
      icon="clockwise-rotation"
      text="Others"
      label="txtWait"
      look="sky"
      small
      width={170}
      right={0}
      top={12}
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
    {/* The close button reaches into the upper right corner. */}
    <List name="scroll" row={group} gap={8} width={PAGE.width} top={10} bottom={0} />
  </Node>
)
