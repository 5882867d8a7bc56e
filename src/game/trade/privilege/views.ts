/*
 * Passes both privilege windows to `enterViews` together with the path `ui/module/recharge`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PrivilegeADView } from "./PrivilegeADView"
import { PrivilegeCardView } from "./PrivilegeCardView"

export default enterViews("ui/module/recharge", { PrivilegeADView, PrivilegeCardView })
