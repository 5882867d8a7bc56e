/*
 * Builds the shop from StoreWindow with its title, picture and skin.
 */
import { StoreWindow } from "../common/parts"
import { crime } from "./skin"

export default <StoreWindow title="Sweet shop" thing="stall_pink" {...crime} />
