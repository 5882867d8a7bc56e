/*
 * Lays out the window of reward boxes: a free one at the top, a horizontal list of the others,
 * then texts on progress and a sheet for the next box. The nodes that depend on the player start
 * as if nothing were reached, with ticks, the ready ring and the Open button hidden.
 */
import { Badge, Button, Label, List, Node, RewardRow, RichText, Row, Sheet, Sprite } from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { thanks } from "./parts"

/**
 * A box in the list. The ring is 104 wide around a chest of 88, so 8 of it show on each side once
 * `ready` is active.
 */
const box = (
  <Node name="cell" width={112} height={148}>
    <Node name="box" width={104} height={104} top={4} press={4}>
      <Sprite name="ready" size={104} picture="kit/ring-24/go" active={false} />
      <Sprite size={88} picture="kit/token-88/gold/locked-chest" />
      <Sprite name="opened" size={48} right={0} bottom={0} picture="kit/token-48/go/tick" active={false} />
    </Node>
    <Label name="txtLimit" bold color="warm" width={104} bottom={4} />
  </Node>
)

/**
 * `btnGet` and `btnWait` take the same place at the bottom of the sheet, so just one of them may
 * be active at a time.
 */
export default (
  <EventWindow title="Boxes of thanks" thing="gift_coral" height={928} {...thanks}>
    <Row width={616} height={112} gap={16}>
      <Node name="free" width={104} height={104} press={4}>
        <Sprite name="imgBox" size={100} picture="kit/token-100/pink/locked-chest" />
        <Sprite name="taken" size={48} right={0} bottom={0} picture="kit/token-48/go/tick" active={false} />
        <Badge right={0} top={0} />
      </Node>
      <Label
        text="One box is for everybody, the others for those who buy something."
        align="left"
        lines={2}
        width={480}
      />
    </Row>
    <List name="scroll" width={616} height={156} row={box} horizontal />
    <RichText name="txtReached" size="name" width={616} align="center" />
    <Label name="txtNeed" color="soft" width={616} />
    <Sheet name="next" width={616} height={296} pad={0}>
      <Button name="btnRewards" text="In the next box" look="sky" small width={280} top={16} active={false} />
      <RewardRow count={4} size={92} top={92} />
      <Button name="btnGet" text="Open" width={240} bottom={20} active={false} />
      <Button name="btnWait" text="Not yet" look="disabled" width={240} bottom={20} />
    </Sheet>
  </EventWindow>
)
