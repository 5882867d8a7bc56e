import { ActivityAutumnDataCache } from "./ActivityAutumnDataCache"

ISInclude.ActivityAutumnDataCache = ActivityAutumnDataCache
