/*
 * Builds the same kind of pool page as the forge's, but in the `stars` skin.
 */
import { poolWays, WheelPage } from "../common/parts"
import { stars } from "./skin"

export default <WheelPage title="Written in the stars" pool ways={poolWays} {...stars} />
