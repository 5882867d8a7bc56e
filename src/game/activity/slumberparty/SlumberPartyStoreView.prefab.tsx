/*
 * Lays out the party's store on the shared store window, in the party's skin.
 */
import { StoreWindow } from "../common/parts"
import { party } from "./skin"

export default <StoreWindow title="Midnight kitchen" thing="stall_violet" {...party} />
