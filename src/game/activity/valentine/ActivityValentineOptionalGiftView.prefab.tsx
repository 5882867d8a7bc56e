/*
 * Shows the shared pack window in the garden skin.
 */
import { PackWindow } from "../common/parts"
import { garden } from "./skin"

export default <PackWindow title="Choose a gift" thing="gift_danger" height={612} {...garden} />
