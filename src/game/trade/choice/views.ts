/*
 * Enters the choice views under the path of the shop module. The name `PayOptionalDetailView`
 * opens `BundleChoiceView`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { BundleChoiceView } from "../payment/public/BundleChoiceView"
import { PayOptionalGiftView } from "./PayOptionalGiftView"
import { PayOptionalSelectView } from "./PayOptionalSelectView"

export default enterViews("ui/module/shop", {
  PayOptionalDetailView: BundleChoiceView,
  PayOptionalGiftView,
  PayOptionalSelectView,
})
