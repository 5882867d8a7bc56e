/*
 * Passes the three draw views to `enterViews` with the path `ui/module/draw`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { DrawMainView } from "./DrawMainView"
import { DrawResultView } from "./DrawResultView"
import { PoolInfoView } from "./PoolInfoView"

export default enterViews("ui/module/draw", { DrawMainView, DrawResultView, PoolInfoView })
