/*
 * Lays out the window that shows where an item can be obtained: the item on top, and below it a
 * list with `source` as the template of its rows. The view's code finds nodes such as `txtDesc`,
 * `btnGo` and `scroll` by name, so a rename must be made in both places.
 */
import { Button, Empty, GoodsSlot, Label, List, Row, Sheet, Slip, Sprite, Well, Window } from "../../../ui/kit"

/**
 * The icon ends at 16 + 72 = 88 and the button takes 16 + 140 = 156 from the right, so the
 * description's insets of 104 and 172 leave 16 free on each side.
 */
const source = (
  <Sheet name="itemSource" height={112}>
    <Sprite name="imgIcon" size={72} left={16} top={20} />
    <Label name="txtDesc" bold align="left" lines={2} lineHeight={26} left={104} right={172} top={26} />
    <Slip name="recommend" text="Best" left={104} top={-12} />
    <Button name="btnGo" look="sky" small width={140} right={16} top={18} />
  </Sheet>
)

export default (
  <Window title="Where to get it" height={776}>
    <Row gap={16} height={112}>
      <GoodsSlot size={104} />
      <Label name="txtName" size="name" align="left" />
    </Row>
    <Well grow>
      <List name="scroll" row={source} gap={8} pad={[12, 8]} />
      <Empty text="Nothing on your road leads there yet" left={120} top={160} />
    </Well>
  </Window>
)
