/*
 * Offers the runner view for entering; the bare imports register its pictures.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { RunningGameMapSceneView } from "./RunningGameMapSceneView"
import "../scene/pictures"
import "./pictures"

export default enterViews("ui/module/runningGame", { RunningGameMapSceneView })
