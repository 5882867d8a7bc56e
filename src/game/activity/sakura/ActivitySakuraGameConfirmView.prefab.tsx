/*
 * Lays out the question with its two buttons; the view sets the text of `txtTip` when it opens.
 */
import { Button, Label, Popup, Row } from "../../../ui/kit"

export default (
  <Popup close={false} gap={24}>
    <Label name="txtTip" size="name" lines={3} width={480} />
    <Row name="btns" gap={24} width={500}>
      <Button name="btnCancel" text="No" look="quiet" />
      <Button name="btnConfirm" text="Yes" />
    </Row>
  </Popup>
)
