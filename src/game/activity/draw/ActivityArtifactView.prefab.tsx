/*
 * Builds a wheel page with its `pool` option on, `poolWays` as its ways and the `forge` skin.
 */
import { poolWays, WheelPage } from "../common/parts"
import { forge } from "./skin"

export default <WheelPage title="Song of the forge" pool ways={poolWays} {...forge} />
