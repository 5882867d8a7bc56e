/*
 * Shows the shared pass window with an item and five milestones.
 */
import { PassWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <PassWindow title="Night pass" thing="pass_violet" item milestones={5} boxRow={210} {...pumpkins} />
