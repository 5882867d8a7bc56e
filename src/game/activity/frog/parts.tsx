/*
 * Draws five heart cells in a row, each a filled picture over a plain heart, so that switching off
 * the node `full` leaves the plain one visible.
 */
import { type Element, Icon, Node, RewardRow, Sprite } from "../../../ui/kit"

/**
 * Also part of the filled picture's path, `kit/glyph-46/danger/hearts`, so another size needs a
 * picture of that size.
 */
const SIZE = 46

const Heart = ({ name }: { name?: string }): Element => (
  <Node name={name} width={SIZE} height={SIZE}>
    <Icon glyph="hearts" size={SIZE} color="edge" />
    <Sprite name="full" size={SIZE} picture={`kit/glyph-${SIZE}/danger/hearts`} />
  </Node>
)

/** A row of hearts, filled by `showHearts`. */
export function Hearts({ width }: { width: number }): Element {
  return (
    <Node name="hearts" width={width} height={52}>
      <RewardRow count={5} size={SIZE} gap={8} width={width} height={52} shrinks>
        <Heart />
      </RewardRow>
    </Node>
  )
}
