/*
 * Passes the three statue views to `enterViews` under `ui/module/statue`, keyed by class name.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { StatueDetailView } from "./StatueDetailView"
import { StatueRenameView } from "./StatueRenameView"
import { StatueView } from "./StatueView"

export default enterViews("ui/module/statue", { StatueView, StatueDetailView, StatueRenameView })
