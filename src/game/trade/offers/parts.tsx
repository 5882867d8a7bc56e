import {
  Button,
  type Children,
  Countdown,
  type Element,
  GoodsSlot,
  Label,
  Node,
  RewardRow,
  Sprite,
  sheetOf,
  Window,
} from "../../../ui/kit"

/** The window of a single bundle: a large picture, the contents and the price. Filled by `OfferView`. */
export function OfferWindow({ marks, children }: { marks?: Children; children?: Children }): Element {
  return (
    <Window title="" width={640} gap={16}>
      <Node name="show" width={600} height={280}>
        <Sprite name="rays" size={330} picture="kit/rays-330/gold" opacity={0.8} />
        <GoodsSlot name="best" size={180} />
        <Sprite name="picture" size={240} active={false} />
        <Sprite name="slip" width={168} height={60} right={32} top={16} picture={sheetOf("danger", 24)} angle={-8}>
          <Label name="txtSlip" size="title" on="danger" width={140} y={4} />
        </Sprite>
        {marks}
        <Countdown width={300} bottom={-8} />
      </Node>
      <Label name="txtDesc" lines={2} width={560} />
      <RewardRow count={5} size={100} justify="center" width={580} />
      <Button name="btnPay" look="gold" badge width={300} />
      {children}
    </Window>
  )
}
