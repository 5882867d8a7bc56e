/*
 * Sets up the shared wheel page with the usual ways and blossom skin.
 */
import { usualWays, WheelPage } from "../common/parts"
import { blossom } from "./skin"

export default <WheelPage title="Wishing wheel" sure ways={usualWays} {...blossom} />
