import { Button, GoodsSlot, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Caught!" width={560} gap={24}>
    <GoodsSlot name="item" size={140} />
    <Label text="It is yours for a short video." width={480} />
    <Button name="btnAd" text="Watch" icon="play-button" look="sky" width={260} />
  </Window>
)
