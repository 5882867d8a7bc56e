/*
 * Enters the four role views for `ui/module/role`, keyed by class name, and exports the result as
 * the default.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RoleAttrCompareTipsView } from "./RoleAttrCompareTipsView"
import { RoleAttrCompareView } from "./RoleAttrCompareView"
import { RoleAttrDetailView } from "./RoleAttrDetailView"
import { RoleView } from "./RoleView"

export default enterViews("ui/module/role", {
  RoleView,
  RoleAttrDetailView,
  RoleAttrCompareView,
  RoleAttrCompareTipsView,
})
