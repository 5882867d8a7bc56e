/*
 * Lays out the party's pack window on the shared frame, 930 high.
 */
import { PackWindow } from "../common/parts"
import { party } from "./skin"

export default <PackWindow title="Room service" thing="bed_violet" {...party} height={930} />
