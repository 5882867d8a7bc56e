/*
 * Derives skills from `found` alone; wings in `grown` add none.
 */
import { skillsOf } from "../foundLooks"
import { found } from "./wings"

export default skillsOf(found)
