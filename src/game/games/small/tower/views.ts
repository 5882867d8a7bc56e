/*
 * Enters the tower game's view under `ui/module/towerGame`, and imports its pictures for their
 * side effects.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { TowerGameMapSceneView } from "./TowerGameMapSceneView"
import "./pictures"

export default enterViews("ui/module/towerGame", { TowerGameMapSceneView })
