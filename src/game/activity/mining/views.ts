/*
 * Passes the mining views to `enterViews` with `ui/module/mining`. The shorthand properties make
 * each imported name a key, so renaming one changes its key.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ActivityMiningGameView } from "./ActivityMiningGameView"
import { ActivityMiningGuideView } from "./ActivityMiningGuideView"
import { ActivityMiningPassView } from "./ActivityMiningPassView"
import { ActivityMiningView } from "./ActivityMiningView"

export default enterViews("ui/module/mining", {
  ActivityMiningView,
  ActivityMiningGameView,
  ActivityMiningGuideView,
  ActivityMiningPassView,
})
