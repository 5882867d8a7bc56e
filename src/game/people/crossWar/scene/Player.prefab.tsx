/*
 * Stacks a flattened dark disc, three side markers, a masked portrait with a ring, and a bar. The
 * side markers and `imgHeadFrame` start inactive, so no side shows until code activates one. The
 * markers `own` and `ally` differ only in colour, while `enemy` also has another shape and a
 * smaller size.
 */
import { Bar, Node, Portrait, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/Player"

/** A player on the battle map. The colour and shape behind the picture show the side. */
export default (
  <Node width={120} height={140}>
    <Sprite size={130} scaleY={0.26} y={-58} picture="kit/plain-65/ink" opacity={0.22} />
    <Node name="sides" width={132} height={132} y={4}>
      <Sprite name="own" size={132} picture="kit/token-132/gold" active={false} />
      <Sprite name="ally" size={132} picture="kit/token-132/go" active={false} />
      <Sprite name="enemy" size={124} picture="kit/sheet-20/danger" active={false} />
    </Node>
    <Node name="head" width={96} height={96} y={8}>
      <Node name="mask" width={84} height={84}>
        <Portrait size={84} />
      </Node>
      <Sprite size={96} picture="kit/hoop-96/white" />
      <Sprite name="imgHeadFrame" size={108} active={false} />
    </Node>
    <Bar name="pbHp" width={110} height={18} look="go" y={-66} />
  </Node>
)
