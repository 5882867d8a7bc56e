/*
 * Hands the club's window and the sidebar reward's window to enterViews with their module path.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ByteDanceView } from "./ByteDanceView"
import { GameClubView } from "./GameClubView"

export default enterViews("ui/module/gameclub", { GameClubView, ByteDanceView })
