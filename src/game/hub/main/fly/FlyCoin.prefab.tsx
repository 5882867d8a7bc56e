/*
 * A still picture of two coins, exported with its prefab path.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/common/FlyCoin"

export default <Sprite size={48} picture="kit/glyph-48/F0A81E/two-coins" />
