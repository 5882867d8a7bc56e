import { enterLate } from "../../../ui/view/lateViews"
import { ActivitySevenDataCache } from "./ActivitySevenDataCache"

ISInclude.ActivitySevenDataCache = ActivitySevenDataCache

enterLate("ActivitySevenShotView", "games/slingshot")
