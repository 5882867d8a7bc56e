/*
 * Draws a marker of size 14 from a box picture, not a dot.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/MiniMapPoint_Red1"

export default <Sprite size={14} picture="kit/box-3/danger" />
