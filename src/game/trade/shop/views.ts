import { enterViews } from "../../../ui/view/enterViews"
import { ShopMainView } from "./ShopMainView"

export default enterViews("ui/module/shop", { ShopMainView })
