/*
 * Fills the shared find window with the fan picture and the blossom skin.
 */
import { FindWindow } from "../common/find/parts"
import { blossom } from "./skin"

export default <FindWindow thing="fan" {...blossom} />
