/*
 * Enters the head picture view under the path ui/module/player.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PlayerCustomeHeadView } from "./PlayerCustomeHeadView"

export default enterViews("ui/module/player", { PlayerCustomeHeadView })
