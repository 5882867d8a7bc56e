/*
 * Registers the egg views with enterViews under one shared path, keyed by class name, and exports
 * the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ActivityFrogEggSelectView } from "./ActivityFrogEggSelectView"
import { ActivityFrogEggTipsView } from "./ActivityFrogEggTipsView"
import { ActivityFrogEggView } from "./ActivityFrogEggView"

export default enterViews("ui/module/eggs", {
  ActivityFrogEggView,
  ActivityFrogEggSelectView,
  ActivityFrogEggTipsView,
})
