/*
 * Gives the shared store window its title, picture and pond skin.
 */
import { StoreWindow } from "../common/parts"
import { pond } from "./skin"

export default <StoreWindow title="Reed stall" thing="stall_go" {...pond} />
