/*
 * A still picture of a book, exported with its prefab path.
 */
import { Sprite } from "../../../../ui/kit"

export const path = "ui/module/common/FlyExp"

export default <Sprite size={48} picture="kit/glyph-48/78C267/open-book" />
