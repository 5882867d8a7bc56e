import { enterViews } from "../../../ui/view/enterViews"
import { PayOptionalDetailView } from "./PayOptionalDetailView"
import { PayOptionalGiftView } from "./PayOptionalGiftView"
import { PayOptionalSelectView } from "./PayOptionalSelectView"

export default enterViews("ui/module/shop", { PayOptionalDetailView, PayOptionalGiftView, PayOptionalSelectView })
