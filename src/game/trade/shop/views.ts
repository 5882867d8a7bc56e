/*
 * Enters the shop's views, the main page as well as its tabs and popups, under one path, and
 * exports what `enterViews` returns.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PayCashTabSubView } from "./PayCashTabSubView"
import { PayCashView } from "./PayCashView"
import { PayGemView } from "./PayGemView"
import { PayGiftView } from "./PayGiftView"
import { PayLimitView } from "./PayLimitView"
import { RechargeQRCodeView } from "./RechargeQRCodeView"
import { ShopMainView } from "./ShopMainView"

export default enterViews("ui/module/shop", {
  ShopMainView,
  PayCashTabSubView,
  PayCashView,
  PayGemView,
  PayGiftView,
  PayLimitView,
  RechargeQRCodeView,
})
