import { RobCaseControl } from "./RobCaseControl"
import { RobCaseDataCache } from "./RobCaseDataCache"

ISInclude.RobCaseControl = RobCaseControl
ISInclude.RobCaseDataCache = RobCaseDataCache
