/*
 * Exports the skill rows of jobs, active ones first, then passive ones.
 */
import { jobSkills } from "./jobSkills"

export default jobSkills
