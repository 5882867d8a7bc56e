/*
 * Derives the skill levels from the same `found` list.
 */
import { skillLevelsOf } from "../foundLooks"
import { found } from "./wings"

export default skillLevelsOf(found)
