/*
 * Registers the mine's view under the path of its module.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MineView } from "./MineView"

export default enterViews("ui/module/mine", { MineView })
