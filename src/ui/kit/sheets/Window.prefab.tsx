import { Button, Column, GoodsSlot, Label, List, Row, Sheet, Well, Window } from ".."

const row = (
  <Sheet name="itemMail" row gap={18} pad={[10, 14]} height={112}>
    <GoodsSlot size={84} quality={5} glyph="locked-chest" count="x5" />
    <Column gap={8}>
      <Label name="txtTitle" text="Guild war: your spoils" size={27} bold align="left" />
      <Label name="txtTime" text="Today, 09:05" size={21} color="soft" align="left" />
    </Column>
  </Sheet>
)

/** A usual window, to judge the look by. */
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
