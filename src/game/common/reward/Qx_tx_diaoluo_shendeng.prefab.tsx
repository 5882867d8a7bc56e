/*
 * Draws a chest glyph on a slot with gold rays behind it; its clip plays by itself as soon as the
 * prefab loads.
 */
import { Node, Sprite } from "../../../ui/kit"

export const path = "prefab/ui-effect/Qx_tx_diaoluo_shendeng"

/** A treasure box that fell to the ground. */
export default (
  <Node width={120} height={120} components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}>
    <Sprite width={130} height={130} picture="kit/rays-130/gold" opacity={0.8} />
    <Sprite width={72} height={72} picture="kit/slot-72/q3" />
    <Sprite width={46} height={46} y={5} picture="kit/glyph-46/dark/locked-chest" />
  </Node>
)
