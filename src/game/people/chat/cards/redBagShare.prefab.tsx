/*
 * Lays out a red envelope: its picture, a gold seal, two texts, and the nodes for its state. Order
 * matters, as later nodes are drawn above earlier ones: `maskImg` dims the picture, the seal and
 * the texts, while the two tokens after it stay bright in the seal's place.
 */
import { Label, Node, Sprite } from "../../../../ui/kit"
import { cardSlots } from "./cardSlots"

const size = cardSlots.redBagShare

export default (
  // The envelope's state covers the seal.
  <Node {...size} press>
    <Sprite name="img" {...size} />
    <Sprite size={84} y={14} picture="kit/token-84/gold">
      <Label text="Open" on="gold" width={76} y={3} />
    </Sprite>
    <Label name="tinyDesc" size="small" on="danger" align="left" width={110} left={16} top={10} />
    <Label name="desc" size="small" bold color={0xffe9b0} width={310} bottom={14} />
    <Sprite name="maskImg" {...size} picture="kit/plain-20/read" opacity={0.6} />
    <Sprite name="noReward" size={84} y={14} picture="kit/token-84/disabled">
      <Label text="Empty" on="disabled" width={76} y={3} />
    </Sprite>
    <Sprite name="hasClaimed" size={84} y={14} picture="kit/token-84/go/tick" />
  </Node>
)
