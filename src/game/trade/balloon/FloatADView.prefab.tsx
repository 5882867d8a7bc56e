/*
 * Lays out the window with the balloon's reward and the button that takes it.
 */
import { Button, GoodsSlot, Label, Window } from "../../../ui/kit"

export default (
  <Window mask="still" title="Caught!" width={560} gap={24}>
    <GoodsSlot name="item" size={140} />
    <Label text="The balloon has brought you this." width={480} />
    <Button name="btnAd" text="Take it" icon="play-button" look="sky" width={260} />
  </Window>
)
