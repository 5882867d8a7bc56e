/*
 * Holds a single sprite, `imgIcon`, for which no picture is preset here.
 */
import { Node, Sprite } from "../../../../../ui/kit"

export const path = "ui/module/crosswar/select-scene/Monster"

export default (
  <Node width={56} height={56}>
    <Sprite name="imgIcon" size={52} />
  </Node>
)
