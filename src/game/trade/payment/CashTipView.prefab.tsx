import { Button, Label, Node, Popup, RewardRow, Row } from "../../../ui/kit"
import { Owned } from "../../shared/blocks"

export default (
  <Popup close={false} title="">
    <Label name="txtDesc" lines={2} width={500} />
    <Owned name="purse" />
    <Node name="goods" width={508} height={88}>
      <RewardRow count={5} size={88} justify="center" width={508} />
      <Label name="nothing" text="Its contents are shown where it is offered." color="soft" lines={2} active={false} />
    </Node>
    {/* Buy buttons are on the right side of the screen. Cancel is there, so that a quick second tap doesn't pay. */}
    <Row gap={24}>
      <Button name="btnEnsure" text="Pay" look="gold" />
      <Button name="btnCancel" text="Cancel" look="quiet" />
    </Row>
  </Popup>
)
