/*
 * Passes MysteryMainView to enterViews with its module path and exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { MysteryMainView } from "./MysteryMainView"

export default enterViews("ui/module/mystery", { MysteryMainView })
