/*
 * Registers the event's data cache and the module that holds the slingshot view.
 */
import { registerLateView } from "../../../ui/view/lateViews"
import { ActivitySevenDataCache } from "./ActivitySevenDataCache"

ISInclude.ActivitySevenDataCache = ActivitySevenDataCache

registerLateView("ActivitySevenShotView", "games/slingshot")
