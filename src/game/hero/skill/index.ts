/*
 * Registers the skill classes under the names that `ISN` takes.
 */
import { SkillControl } from "./SkillControl"
import { SkillDataCache } from "./SkillDataCache"
import { SkillModel } from "./SkillModel"

ISInclude.SkillControl = SkillControl
ISInclude.SkillDataCache = SkillDataCache
ISInclude.SkillModel = SkillModel
