/*
 * Gives the shared wheel page its title, usual ways and moon skin.
 */
import { usualWays, WheelPage } from "../common/parts"
import { moon } from "./skin"

export default <WheelPage title="Moon wheel" ways={usualWays} {...moon} />
