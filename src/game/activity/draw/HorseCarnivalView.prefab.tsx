/*
 * Sets up the shared `WheelPage` as a draw pool in the carnival skin.
 */
import { poolWays, WheelPage } from "../common/parts"
import { carnival } from "./skin"

export default <WheelPage title="Carnival of mounts" pool ways={poolWays} {...carnival} />
