/*
 * Enters the two ad popups under the path of their module.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { AdvertiseView } from "./AdvertiseView"
import { SpeedUpView } from "./SpeedUpView"

export default enterViews("ui/module/advertise", { AdvertiseView, SpeedUpView })
