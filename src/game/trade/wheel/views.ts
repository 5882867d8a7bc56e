/*
 * Hands `RouletteView` to `enterViews` together with the path `ui/module/activity`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RouletteView } from "./RouletteView"

export default enterViews("ui/module/activity", { RouletteView })
