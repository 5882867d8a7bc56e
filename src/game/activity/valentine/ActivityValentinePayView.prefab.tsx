/*
 * Configures the shared pack window as a flower cart in the garden skin.
 */
import { PackWindow } from "../common/parts"
import { garden } from "./skin"

export default <PackWindow title="Flower cart" thing="flower_stall_pink" height={932} {...garden} />
