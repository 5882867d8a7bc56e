/*
 * Builds the wheel's page with the usual ways, in the term's skin.
 */
import { usualWays, WheelPage } from "../common/parts"
import { term } from "./skin"

export default <WheelPage title="Wheel of memories" ways={usualWays} {...term} />
