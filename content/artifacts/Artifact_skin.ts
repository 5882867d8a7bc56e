/*
 * Lists the levels of each found artifact under its id.
 */
import { levelsOf } from "../foundLooks"
import { found } from "./artifacts"

export default found.flatMap(artifact => levelsOf(artifact).map(level => ({ artifact_id: artifact.id, ...level })))
