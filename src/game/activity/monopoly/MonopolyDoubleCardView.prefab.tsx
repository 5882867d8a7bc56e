/*
 * Lays out the offer of the double card. The text and the price on the button are blank here,
 * because MonopolyDoubleCardView fills them in by node name.
 */
import { Button, Label, Node, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Double it!" look="sky" height={640}>
    <Node width={200} height={170}>
      <Sprite size={190} picture="ui/atlas/icon_monopoly/house" />
      <Sprite size={72} x={76} y={-52} picture="kit/token-72/gold/upgrade" />
    </Node>
    <Label name="txtContent" lines={6} width={560} />
    <Button name="btnBuy" look="gold" width={280} text="" />
  </Window>
)
