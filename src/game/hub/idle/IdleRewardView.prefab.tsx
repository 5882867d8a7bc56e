/*
 * Lays out the window for idle rewards: a night scene with a fire, a line of text, a time bar, two
 * rows of rates, the reward slots and two buttons. IdleRewardView.ts finds the named nodes by
 * path, such as `root/rates0/rate1/txtRate`, so a new name or parent here needs the same change
 * there.
 */
import { Bar, Button, Icon, Label, Node, Plain, RewardRow, Row, Skeleton, Sprite, Well, Window } from "../../../ui/kit"

const WIDTH = 580

/**
 * Both rows use the names `rate0` and `rate1`, so a rate can only be told apart by looking up its
 * row first.
 */
const Rate = ({ name }: { name: string }) => (
  <Plain name={name} row live width={216} height={52} radius={26} pad={[4, 12]} gap={8}>
    <Icon glyph="two-coins" size={38} color="gold" />
    <Label name="txtRate" bold hug width={146} />
  </Plain>
)

/**
 * `here` and `away` share one place and `away` starts hidden, because the view shows one of them
 * at a time. `txtEmpty` starts hidden too and takes the place of the rewards when there are none.
 */
export default (
  <Window title="By the fire" container="root" live width={640} gap={12}>
    <Sprite
      name="scene"
      width={WIDTH}
      height={250}
      picture="kit/plain-24/night"
      components={[{ type: "Mask", shape: "picture" }]}
    >
      <Sprite width={1080} height={1800} y={-190} picture="scenery/night/page" />
      <Skeleton skeleton="effect/screen/huoba" defaultAnimation="idle" x={92} y={-70} scale={1.1} />
      <Sprite width={96} height={30} x={92} y={-86} picture="kit/glyph-96/7A4B2E/wood-pile" />
      <Node name="hero" width={10} height={10} x={-46} y={-92} />
    </Sprite>
    <Node name="text" width={WIDTH} height={36}>
      <Label name="here" text="Your hero takes a break. The road goes on giving." width={WIDTH} />
      <Label name="away" text="While you were away, the road went on giving." width={WIDTH} active={false} />
    </Node>
    <Bar name="time" width={WIDTH - 40} height={34} label="txtTime" />
    <Row name="rates0" live width={WIDTH} height={52} gap={16}>
      <Rate name="rate0" />
      <Rate name="rate1" />
    </Row>
    <Row name="rates1" live width={WIDTH} height={52} gap={16}>
      <Rate name="rate0" />
      <Rate name="rate1" />
    </Row>
    <Node name="bag" width={WIDTH} height={128}>
      <Well width={WIDTH} height={128} />
      <RewardRow count={4} size={100} />
      <Label name="txtEmpty" text="Nothing yet. Give it a minute." color="soft" width={WIDTH - 40} active={false} />
    </Node>
    <Row name="buttons" live width={WIDTH} height={76} gap={24}>
      <Button name="btnAd" icon="film-projector" text="" look="gold" width={230} />
      <Button name="btnClaim" text="Claim" width={230} />
    </Row>
  </Window>
)
