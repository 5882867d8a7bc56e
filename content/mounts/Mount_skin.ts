/*
 * Flattens the levels of the found mounts into one table.
 */
import { levelsOf } from "../foundLooks"
import { found } from "./mounts"

export default found.flatMap(mount => levelsOf(mount).map(level => ({ mount_id: mount.id, ...level })))
