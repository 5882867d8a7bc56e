/*
 * Stacks a masked portrait on a coral token above a downward arrow; the token is 20 units wider
 * than the mask.
 */
import { Icon, Node, Portrait, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/crosswar/select-scene/Player"

/** Marks the chosen landing point. */
export default (
  <Node width={110} height={200}>
    <Icon glyph="down" size={44} color="coral" y={16} />
    <Sprite size={104} picture="kit/token-104/coral" y={82} />
    <Node name="mask" width={84} height={84} y={86}>
      <Portrait size={84} />
    </Node>
  </Node>
)
