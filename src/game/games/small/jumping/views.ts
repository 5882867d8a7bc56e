/*
 * Enters the jumping view under its module path; importing the pictures registers them.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { JumpingView } from "./JumpingView"
import "./pictures"

export default enterViews("ui/module/jumping", { JumpingView })
