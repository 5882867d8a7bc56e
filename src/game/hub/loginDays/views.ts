/*
 * Passes `SevenLoginView` to `enterViews` together with the path `ui/module/sevenlogin`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { SevenLoginView } from "./SevenLoginView"

export default enterViews("ui/module/sevenlogin", { SevenLoginView })
