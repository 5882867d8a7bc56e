/*
 * Registers both debug views and exports what `enterViews` returns.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { GMView } from "./GMView"
import { LogtListView } from "./LogtListView"

export default enterViews("ui/module/debug", { GMView, LogtListView })
