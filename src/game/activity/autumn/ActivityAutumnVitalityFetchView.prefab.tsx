/*
 * Lays out the window for the daily pebbles. The amount of ten is fixed text here. The notice, the
 * button and the tick share the node `state`, and the view shows the one that fits.
 */
import { Button, Label, Node, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Pebbles of the day" width={580} height={500}>
    <Sprite size={160} picture="kit/slot-160/q3">
      <Sprite size={112} y={4} picture="ui/atlas/icon_item/moon_pebble" />
      <Label text="10" fontSize={32} align="right" on="ink" width={130} right={14} bottom={20} />
    </Sprite>
    <Label text="The tide leaves ten moon pebbles each day." lines={2} width={480} />
    <Node name="state" width={400} height={90}>
      <Label name="txtNone" text="Nothing today" color="soft" width={380} />
      <Button name="btnGet" text="Claim" width={240} />
      <Sprite name="imgReceived" size={76} picture="kit/token-76/go/tick" />
    </Node>
  </Window>
)
