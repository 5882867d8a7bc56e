import { enterLate } from "../../../ui/view/lateViews"
import { ActivityAutumnDataCache } from "./ActivityAutumnDataCache"
import { AutumnRiddles } from "./AutumnRiddles"
import { AutumnShotData } from "./AutumnShotData"

ISInclude.ActivityAutumnDataCache = ActivityAutumnDataCache
ISInclude.AutumnRiddles = AutumnRiddles
ISInclude.AutumnShotData = AutumnShotData

enterLate("ActivityAutumnShotView", "games/slingshot")
