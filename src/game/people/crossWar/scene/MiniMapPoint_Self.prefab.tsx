/*
 * Draws a gold dot of size 20, larger than the other markers.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/MiniMapPoint_Self"

export default <Sprite size={20} picture="kit/dot-20/gold" />
