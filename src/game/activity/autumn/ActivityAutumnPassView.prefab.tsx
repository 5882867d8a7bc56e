/*
 * Fills the shared pass window with a title, five milestones and the moon skin.
 */
import { PassWindow } from "../common/parts"
import { moon } from "./skin"

export default <PassWindow title="Moon pass" thing="pass" item milestones={5} boxRow={210} {...moon} />
