/*
 * Enters the fox game's view under the module path of the game center.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { HideGameView } from "./HideGameView"

export default enterViews("ui/module/gameCenter", { HideGameView })
