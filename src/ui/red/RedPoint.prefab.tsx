/*
 * Provides the red dot's prefab under the path that `RedPoint.alloc` requests.
 */
import { RedPoint } from "../kit"

export const path = "ui/module/common/RedPoint"

export default <RedPoint />
