/*
 * Enters `SnakeView` under `ui/module/jumping`, and imports the pictures for their side effects.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { SnakeView } from "./SnakeView"
import "./pictures"

export default enterViews("ui/module/jumping", { SnakeView })
