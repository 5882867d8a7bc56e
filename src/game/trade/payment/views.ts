/*
 * Passes `CashTipView` to `enterViews` together with the path `ui/module/shop`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { CashTipView } from "./CashTipView"

export default enterViews("ui/module/shop", { CashTipView })
