/*
 * Draws a map marker as a violet dot of size 14.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/MiniMapPoint_Red"

export default <Sprite size={14} picture="kit/dot-14/violet" />
