import { callingSkillLevels } from "./callingSkills"

export default callingSkillLevels
