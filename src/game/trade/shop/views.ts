import { enterViews } from "../../../ui/view/enterViews"
import { PayCashTabSubView } from "./PayCashTabSubView"
import { PayGemView } from "./PayGemView"
import { PayGiftView } from "./PayGiftView"
import { PayLimitView } from "./PayLimitView"
import { ShopMainView } from "./ShopMainView"

export default enterViews("ui/module/shop", {
  ShopMainView,
  PayCashTabSubView,
  PayGemView,
  PayGiftView,
  PayLimitView,
})
