/*
 * Lays out the lucky wheel: the disc with its prizes and the arrow button, and below it the hint,
 * the countdown, the ad button and the number of turns. `RouletteView` finds these nodes by path,
 * such as `root/wheel/turn`, so names and nesting must match it. There is only one prize slot
 * here; the view clones it for the other prizes and uses its `y` of 196 as their distance from the
 * centre.
 */
import { Badge, Button, Column, Countdown, GoodsSlot, Icon, Label, Node, Sprite, Window } from "../../../ui/kit"

/**
 * Also part of the picture's name, so another size needs another picture.
 */
const SIZE = 576
/** The width of the fields, inside the rim. */
const INSIDE = 512

export default (
  <Window title="Lucky wheel" container="root" live width={680} gap={16}>
    <Node name="wheel" width={640} height={608}>
      <Sprite size={SIZE} picture={`kit/wheel-${SIZE}/coral/8`} />
      <Node name="turn" width={INSIDE} height={INSIDE} y={6}>
        <Sprite name="img" size={INSIDE} picture={`kit/fan-${INSIDE}/coral/8`} />
        <Node name="itemRoll" width={INSIDE} height={INSIDE}>
          <GoodsSlot name="itemGrid0" size={100} y={196}>
            <Sprite name="select" size={112} picture="kit/ring-24/gold" active={false} />
          </GoodsSlot>
        </Node>
      </Node>
      <Sprite name="arrow" size={196} picture="kit/token-196/gold" press={7}>
        <Icon glyph="up" size={56} color="gold" y={112} />
        <Label text="Turn" size="title" on="gold" width={150} />
        <Badge right={26} top={20} active={false} />
      </Sprite>
    </Node>
    <Column name="below" live fits width={640} gap={16}>
      <Label name="txtHint" text="Today's free turn is waiting" color="soft" width={620} />
      <Countdown />
      <Button name="btnAd" icon="play-button" label="txtAd" look="sky" width={280} active={false} />
    </Column>
    <Label name="txtTurns" bold width={620} />
  </Window>
)
