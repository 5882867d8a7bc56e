import { Button, Label, Popup, Row } from "../../../ui/kit"

export default (
  <Popup close={false} gap={24}>
    <Label text="Leave the frogs alone? This run is lost." size="name" lines={3} width={480} />
    <Row name="btns" gap={24} width={500}>
      <Button name="btnCancel" text="No" look="quiet" />
      <Button name="btnConfirm" text="Yes" look="danger" />
    </Row>
  </Popup>
)
