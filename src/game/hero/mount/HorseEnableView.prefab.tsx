/*
 * Lays out the talent page from top to bottom: the mount's picture, a sheet for each talent, and
 * the controls for an attempt. `HorseEnableView` fills the named nodes and shows either `attempt`
 * or `top`. These two overlap, so they must not be visible together.
 */
import { Button, Column, Icon, Label, Node, Row, Sheet, Sprite } from "../../../ui/kit"
import { Purse } from "../../shared/blocks"

/**
 * Shared by the picture, the list and the controls, so that their edges line up.
 */
const WIDTH = 640

/** Pictures of the three talents. */
const glyphs = ["crossed-swords", "heart-plus", "striking-splinter"]

/**
 * Names such as `talent1` are built from the index plus one and must match the ids in `TALENTS`.
 * Three sheets of 120 and two gaps of 12 take 384 of the column's 390. The purse stands outside
 * `attempt`, so it remains visible at the highest level.
 */
export default (
  <Node width={720} height={1280}>
    <Sprite name="show" width={WIDTH} height={330} top={150} picture="kit/well-28/violet">
      <Sprite size={320} picture="kit/rays-320/white" opacity={0.4} />
      <Node name="effect" width={10} height={10} />
    </Sprite>
    <Column name="talents" width={WIDTH} height={390} top={494} gap={12}>
      {glyphs.map((glyph, i) => (
        <Sheet name={`talent${i + 1}`} row height={120} pad={[8, 16]} gap={16}>
          <Sprite size={84} picture={`kit/token-84/violet/${glyph}`} />
          <Column gap={4}>
            <Label name="txtDesc" size="name" align="left" />
            <Label name="txtValue" size="name" color="good" align="left" />
          </Column>
          <Label name="txtLevel" size="title" width={90} />
        </Sheet>
      ))}
    </Column>
    <Node name="attempt" width={WIDTH} height={210} top={896}>
      <Row name="odds" live width={WIDTH} height={40} top={0} gap={8}>
        <Label name="txtLevel" hug size="name" />
        <Node width={8} height={8} />
        <Label text="Chance:" hug color="soft" />
        <Label name="txtRate" hug size="name" color="warm" />
      </Row>
      {/* Above the button for a single attempt. */}
      <Row name="price" live width={250} height={32} x={-160} top={100} gap={8}>
        <Icon glyph="horseshoe" size={28} color="dark" />
        <Label name="txtPrice" hug bold />
      </Row>
      <Button name="btnOne" text="Teach once" look="sky" width={250} x={-160} top={138} />
      <Button name="btnMore" text="Teach on" width={250} x={160} top={138} />
    </Node>
    <Purse name="purse" width={176} plus={false} top={942} />
    <Sprite name="top" width={400} height={64} top={1014} picture="kit/plain-32/gold">
      <Label name="txtTop" size="name" on="gold" width={370} />
    </Sprite>
  </Node>
)
