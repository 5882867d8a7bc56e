/*
 * A still picture of minerals, exported with its prefab path.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/common/FlyOre"

export default <Sprite size={48} picture="kit/glyph-48/9A8479/minerals" />
