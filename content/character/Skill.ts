import { callingSkills } from "./callingSkills"

export default callingSkills
