/*
 * Passes `MallTipsView` to `enterViews`, keyed by its class name.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MallTipsView } from "./MallTipsView"

export default enterViews("ui/module/shop", { MallTipsView })
