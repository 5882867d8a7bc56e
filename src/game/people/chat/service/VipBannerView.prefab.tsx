/*
 * Lays out the window that `VipBannerView.ts` drives by node path: a picture, an invitation, three
 * goods slots and a button. The names `normal`, `reward`, `item0` to `item2` and `btnGo` must
 * match the paths used there.
 */
import { Button, GoodsSlot, Label, Node, Row, Sprite, Window } from "../../../../ui/kit"

export default (
  <Window title="At your service" height={620}>
    <Node name="normal" width={600} height={480}>
      <Sprite size={128} top={0} picture="kit/token-128/coral/help" />
      <Label
        text="Somebody answers your questions here, and has a present for those who introduce themselves."
        lines={3}
        width={540}
        top={144}
      />
      <Row name="reward" width={400} height={108} top={250} gap={16}>
        <GoodsSlot name="item0" size={104} />
        <GoodsSlot name="item1" size={104} />
        <GoodsSlot name="item2" size={104} />
      </Row>
      <Button name="btnGo" text="Say hello" width={260} bottom={8} badge />
    </Node>
  </Window>
)
