/*
 * Passes ScienceView to enterViews with the path ui/module/science and exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ScienceView } from "./ScienceView"

export default enterViews("ui/module/science", { ScienceView })
