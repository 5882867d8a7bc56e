/*
 * Offers the slingshot's screen under its name, together with the folder of its module.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { ActivityAutumnShotView } from "./ActivityAutumnShotView"

export default enterViews("ui/module/autumn", { ActivityAutumnShotView })
