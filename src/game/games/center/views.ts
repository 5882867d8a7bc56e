/*
 * Hands the two views of the game center to enterViews with their module path.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { GameCenterVideoView } from "./GameCenterVideoView"
import { GameCenterView } from "./GameCenterView"

export default enterViews("ui/module/gameCenter", { GameCenterView, GameCenterVideoView })
