import { enterViews } from "../../../ui/view/enterViews"
import { bundleChoice } from "../payment/public/bundleChoice"
import { PayOptionalGiftView } from "./PayOptionalGiftView"
import { PayOptionalSelectView } from "./PayOptionalSelectView"

export default enterViews("ui/module/shop", {
  PayOptionalDetailView: bundleChoice(),
  PayOptionalGiftView,
  PayOptionalSelectView,
})
