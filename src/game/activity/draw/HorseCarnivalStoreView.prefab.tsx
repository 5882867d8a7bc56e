/*
 * Gives the shared `StoreWindow` the carnival skin, a title and a height.
 */
import { StoreWindow } from "../common/parts"
import { carnival } from "./skin"

export default <StoreWindow title="Carnival stall" thing="stall" {...carnival} height={640} />
