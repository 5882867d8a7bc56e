/*
 * Enters `ShopMainView` alone under the path `ui/module/shop`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { ShopMainView } from "./ShopMainView"

enterViews("ui/module/shop", { ShopMainView })
