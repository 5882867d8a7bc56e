/*
 * Asks whether to go to the daily tasks. With `close={false}` the two named buttons carry the
 * choice, and `PiggyBankJumpView` handles both.
 */
import { Button, Label, Popup, Row, Sprite } from "../../../ui/kit"

export default (
  <Popup close={false} title="Not full yet" gap={24}>
    <Sprite size={140} picture="kit/token-140/pink/piggy-bank" />
    <Label text="The day's tasks fill the piggy bank. Shall we have a look at them?" lines={2} width={480} />
    <Row gap={24}>
      <Button name="btnCancel" text="Not now" look="quiet" />
      <Button name="btnEnsure" text="To the tasks" width={240} />
    </Row>
  </Popup>
)
