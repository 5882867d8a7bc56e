import { enterLate } from "../../../ui/view/lateViews"
import { ActivityAutumnDataCache } from "./ActivityAutumnDataCache"
import { AutumnShotData } from "./AutumnShotData"

ISInclude.ActivityAutumnDataCache = ActivityAutumnDataCache
ISInclude.AutumnShotData = AutumnShotData

enterLate("ActivityAutumnShotView", "games/slingshot")
