/*
 * Builds the wheel's screen from WheelPage with the usual ways and the skin.
 */
import { usualWays, WheelPage } from "../common/parts"
import { crime } from "./skin"

export default <WheelPage title="Searchlight" sure ways={usualWays} {...crime} />
