/*
 * Lays out the wheel: twelve parts turn with `turntable`, while the star and the arrow stay still
 * above it.
 */
import { Dim, GoodsSlot, Icon, Node, Sprite } from "../../../ui/kit"
import { SEGMENTS } from "./wheel"

/**
 * The distance of the prizes and their rings from the centre of the wheel.
 */
const RADIUS = 244

/**
 * Part i is turned by -30 * i degrees, so turning the wheel by 30 * i brings it back under the
 * arrow.
 */
export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={700} picture="kit/token-700/coral" />
    <Sprite size={640} y={8} picture="kit/dot-640/FFF0D2" />
    <Node name="turntable" width={640} height={640} y={8}>
      {Array.from({ length: SEGMENTS }, (_, i) => (
        <Node name={`part${i}`} width={640} height={640} angle={(-360 / SEGMENTS) * i}>
          <Sprite width={4} height={300} y={160} angle={15} picture="kit/tilted-2/edge" x={-42} />
          <Sprite name="select" size={132} y={RADIUS} picture="kit/ring-40/gold" active={false} />
          <GoodsSlot name="itemnode" size={112} y={RADIUS} />
        </Node>
      ))}
    </Node>
    <Sprite size={170} y={8} picture="kit/token-170/gold/star" />
    <Icon glyph="up" size={56} color="gold" y={110} />
  </Node>
)
