/*
 * Configures the shared find window with its picture, rules and skin.
 */
import { FindWindow } from "../common/find/parts"
import { moon } from "./skin"

export default <FindWindow thing="find_blue" rules {...moon} />
