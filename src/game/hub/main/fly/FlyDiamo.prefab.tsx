/*
 * A still picture of a diamond, exported with its prefab path.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/common/FlyDiamo"

export default <Sprite size={48} picture="kit/glyph-48/3AA9E8/cut-diamond" />
