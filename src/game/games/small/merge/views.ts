/*
 * Offers the merge view for entering; the bare imports register its pictures.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { ComposeGameMapSceneView } from "./ComposeGameMapSceneView"
import "../scene/pictures"
import "./pictures"

export default enterViews("ui/module/composeGame", { ComposeGameMapSceneView })
