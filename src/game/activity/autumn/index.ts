/*
 * Puts the festival's four long-lived classes on ISInclude under the names that callers pass to
 * ISN, and registers the slingshot's screen as a late view.
 */
import { registerLateView } from "../../../ui/view/lateViews"
import { ActivityAutumnControl } from "./ActivityAutumnControl"
import { ActivityAutumnDataCache } from "./ActivityAutumnDataCache"
import { AutumnRiddles } from "./AutumnRiddles"
import { AutumnShotData } from "./AutumnShotData"

ISInclude.ActivityAutumnDataCache = ActivityAutumnDataCache
ISInclude.ActivityAutumnControl = ActivityAutumnControl
ISInclude.AutumnRiddles = AutumnRiddles
ISInclude.AutumnShotData = AutumnShotData

// The name must match the one given to uiMgr.openView.
registerLateView("ActivityAutumnShotView", "games/slingshot")
