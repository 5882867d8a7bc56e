/*
 * Passes the wedding closet to `enterViews` with its module path.
 */
import { enterViews } from "../../../../ui/view/enterViews"
import { MarryClosetView } from "./MarryClosetView"

export default enterViews("ui/module/marry", { MarryClosetView })
