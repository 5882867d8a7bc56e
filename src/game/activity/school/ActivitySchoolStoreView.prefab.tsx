/*
 * Builds the shop window around a teal stall, in the term's skin.
 */
import { StoreWindow } from "../common/parts"
import { term } from "./skin"

export default <StoreWindow title="School shop" thing="stall_teal" {...term} />
