/*
 * Shows the shared store window as an orange pumpkin cart.
 */
import { StoreWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <StoreWindow title="Pumpkin cart" thing="stall_orange" {...pumpkins} />
