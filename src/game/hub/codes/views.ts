/*
 * Passes RedeemCodeView to enterViews with its module path and exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { RedeemCodeView } from "./RedeemCodeView"

export default enterViews("ui/module/redeemcode", { RedeemCodeView })
