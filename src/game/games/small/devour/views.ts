/*
 * Enters the devour view under its module path; importing the pictures registers them.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { DevourGameMapSceneView } from "./DevourGameMapSceneView"
import "./pictures"

export default enterViews("ui/module/devourGame", { DevourGameMapSceneView })
