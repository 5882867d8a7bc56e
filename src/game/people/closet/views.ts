/*
 * Passes the closet's four view classes to `enterViews` with their common path, and exports the
 * result as the module's default.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PlayerClosetView } from "./PlayerClosetView"
import { PlayerSkinGetView } from "./PlayerSkinGetView"
import { PlayerSkinLookView } from "./PlayerSkinLookView"
import { PlayerStyleView } from "./PlayerStyleView"

export default enterViews("ui/module/player", {
  PlayerClosetView,
  PlayerSkinGetView,
  PlayerSkinLookView,
  PlayerStyleView,
})
