/*
 * Lays out a small dialog with a question, one goods slot, a line about spare cards, and a quiet
 * refusal beside the giving button.
 */
import { Button, GoodsSlot, Label, Row, Window } from "../../../ui/kit"

export default (
  <Window title="A card for somebody" look="coral" width={620} height={480}>
    <Label name="txtQuestion" lines={2} width={540} />
    <GoodsSlot size={128} />
    <Label name="txtSpare" color="soft" width={540} />
    <Row name="buttons" gap={24}>
      <Button name="btnCancel" text="Keep it" look="quiet" width={220} />
      <Button name="btnGive" text="Give it" width={220} />
    </Row>
  </Window>
)
