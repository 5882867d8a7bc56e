/*
 * Enters the two share views, and exports the result of `enterViews`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ShareActView } from "./ShareActView"
import { ShareView } from "./ShareView"

export default enterViews("ui/module/share", { ShareView, ShareActView })
