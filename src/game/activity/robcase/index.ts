/*
 * Registers the cache's class under the name by which ISN asks for it.
 */
import { RobCaseDataCache } from "./RobCaseDataCache"

ISInclude.RobCaseDataCache = RobCaseDataCache
