/*
 * Passes `VipBannerView` to `enterViews` under the path `ui/module/Vip`.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { VipBannerView } from "./VipBannerView"

export default enterViews("ui/module/Vip", { VipBannerView })
