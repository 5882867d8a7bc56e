/*
 * Puts both handbook singletons on ISInclude under the names used with ISN.
 */
import { AchievementControl } from "./AchievementControl"
import { AchievementDataCache } from "./AchievementDataCache"

ISInclude.AchievementControl = AchievementControl
ISInclude.AchievementDataCache = AchievementDataCache
