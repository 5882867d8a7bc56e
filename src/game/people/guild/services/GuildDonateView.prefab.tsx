/*
 * Lays out the donation window: a picture, the rewards, the price with the donations left, and the
 * button. `GuildDonateView` looks its nodes up by path, such as `cost/txtLeft`, so names and
 * nesting must match there.
 */
import { Button, Label, Node, RewardRow, Row, Sprite, Window } from "../../../../ui/kit"
import { Price } from "../../../shared/blocks"

export default (
  <Window title="For the guild" width={600} gap={24}>
    <Node width={520} height={200}>
      <Sprite size={220} picture="kit/rays-220/gold" opacity={0.5} />
      <Sprite size={150} picture="kit/glyph-150/coral/open-treasure-chest" />
    </Node>
    <Label text="What you give makes all of you grow, and it comes back:" color="soft" lines={2} width={500} />
    <RewardRow count={3} />
    <Row name="cost" live width={500} height={44}>
      <Price name="price" />
      <Label name="txtLeft" color="soft" width={200} />
    </Row>
    <Button name="btnDonate" look="coral" width={300} />
  </Window>
)
