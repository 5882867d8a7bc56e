/*
 * Draws the window of passes: a well with a scrolling list and the row that the list repeats. The
 * drawn height of the well, 348, is that of two rows (24 + 2 × 162); the view sets it anew from
 * the number of passes.
 */
import { Badge, Icon, Label, List, Node, Sheet, Sprite, Window } from "../../../ui/kit"

const row = (
  <Sheet name="pass" height={150} row pad={[12, 24]} gap={24} press>
    <Sprite name="imgPass" size={108} />
    <Label name="txtName" size="title" align="left" />
    <Icon glyph="right" size={32} color="edge" />
    <Badge right={8} top={8} />
  </Sheet>
)

export default (
  <Window title="Passes" container="root" live>
    <Node name="passes" live width={632} height={348}>
      <Sprite inset={0} picture="kit/well-24/inset" />
      <List name="scroll" row={row} inset={8} />
    </Node>
  </Window>
)
