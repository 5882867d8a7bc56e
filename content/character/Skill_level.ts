/*
 * Exports the rows that give each job skill its values by level.
 */
import { jobSkillLevels } from "./jobSkills"

export default jobSkillLevels
