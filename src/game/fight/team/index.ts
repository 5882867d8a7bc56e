/*
 * Enters the team's control and data cache in `ISInclude` under their class names.
 */
import { TeamControl } from "./TeamControl"
import { TeamDataCache } from "./TeamDataCache"

ISInclude.TeamControl = TeamControl
ISInclude.TeamDataCache = TeamDataCache
