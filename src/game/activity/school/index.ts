/*
 * Enters the school's data cache in `ISInclude` as an import side effect.
 */
import { ActivitySchoolDataCache } from "./ActivitySchoolDataCache"

ISInclude.ActivitySchoolDataCache = ActivitySchoolDataCache
