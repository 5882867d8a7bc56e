/*
 * Builds the layout shared by the windows that sell one bundle. `OfferView` finds the nodes by
 * path, such as "show/best" or "btnPay/red", so a name can only change together with its lookups.
 * `marks` land inside "show" and get paths like "show/hot", while `children` follow the pay
 * button.
 */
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
  Window,
} from "../../../ui/kit"
import { Sticker } from "../payment/public/parts"

/** The window of a single bundle: a large picture, the contents and the price. Filled by `OfferView`. */
export function OfferWindow({ marks, children }: { marks?: Children; children?: Children }): Element {
  return (
    <Window title="" width={640} gap={16}>
      <Node name="show" width={600} height={280}>
        <Sprite name="rays" size={330} picture="kit/rays-330/gold" opacity={0.8} />
        <GoodsSlot name="best" size={180} />
        <Sprite name="picture" size={240} active={false} />
        <Sticker name="slip" width={184} right={8} top={16} />
        {marks}
        <Countdown width={330} bottom={-8} />
      </Node>
      <Label name="txtDesc" lines={2} width={560} />
      <RewardRow count={5} size={100} justify="center" width={580} />
      <Button name="btnPay" look="gold" badge width={300} />
      {children}
    </Window>
  )
}
