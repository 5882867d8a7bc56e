/*
 * Joins the id of each found pair of wings to its levels.
 */
import { levelsOf } from "../foundLooks"
import { found } from "./wings"

export default found.flatMap(wings => levelsOf(wings).map(level => ({ back_id: wings.id, ...level })))
