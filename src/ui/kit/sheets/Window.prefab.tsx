/*
 * Lays out a titled window with tabs, a list of mail rows and two buttons. As the height is set,
 * Window centres the list and buttons below the title. The close button and tap-to-close overlay
 * come from its defaults.
 */
import { Button, Column, GoodsSlot, Label, List, Row, Sheet, Well, Window } from ".."

const row = (
  <Sheet name="itemMail" row gap={16} pad={[8, 12]} height={112}>
    <GoodsSlot size={84} quality={5} glyph="locked-chest" count="x5" />
    <Column gap={8}>
      <Label name="txtTitle" text="Guild war: your spoils" size="name" align="left" />
      <Label name="txtTime" text="Today, 09:05" size="small" color="soft" align="left" />
    </Column>
  </Sheet>
)

/** A typical window. */
export default (
  <Window title="Mail box" height={920} tabs>
    <Well height={680}>
      <List name="scroll" row={row} />
    </Well>
    <Row gap={56}>
      <Button name="btnDelete" text="Delete read" look="quiet" width={260} />
      <Button name="btnClaim" text="Claim all" width={260} badge />
    </Row>
  </Window>
)
