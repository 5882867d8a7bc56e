/*
 * Lays out the mail list: a scrolling list, a notice for an empty box and two buttons that act on
 * many mails at once. `MailView` fills it and finds the nodes by their names.
 */
import { Button, Empty, GoodsSlot, Label, List, Node, Row, Sheet, Slip, Sprite, Well, Window } from "../../../ui/kit"

/**
 * The template for one mail. The `read` background and the `taken` tick start hidden, and
 * `MailRow` switches them for each mail. `taken` lies inside `item`, so it disappears together
 * with the slot.
 */
const row = (
  <Sheet name="itemMail" height={112} press>
    <Sprite name="read" left={0} right={0} top={0} bottom={7} picture="kit/plain-24/inset" active={false} />
    <Label name="txtTitle" size="name" align="left" left={20} right={116} top={20} />
    <Label name="txtTime" size="small" color="soft" align="left" left={20} right={116} top={58} />
    <GoodsSlot name="item" size={84} right={14} top={10}>
      <Sprite name="taken" size={84} picture="kit/plain-17/ink" opacity={0.5} active={false}>
        <Sprite size={48} picture="kit/token-48/go/tick" />
      </Sprite>
    </GoodsSlot>
    <Slip text="New" width={64} left={-4} top={-6} />
  </Sheet>
)

export default (
  <Window title="Mail" height={1000}>
    <Node name="mails" grow width={632}>
      <Well inset={0} />
      <List name="scroll" inset={8} row={row} />
      <Empty text="No mail. Enjoy the quiet." glyph="mailbox" />
    </Node>
    <Row gap={24}>
      <Button name="btnDelete" text="Delete read" look="quiet" width={270} />
      <Button name="btnClaim" text="Take all" badge width={270} />
    </Row>
  </Window>
)
