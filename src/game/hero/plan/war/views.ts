/*
 * Registers the war's plan view under `ui/module/gvg`, separate from the hero's own plan views.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { GvGPlanView } from "./GvGPlanView"

export default enterViews("ui/module/gvg", { GvGPlanView })
