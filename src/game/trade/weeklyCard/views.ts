/*
 * Enters the weekly card's two views under the path `ui/module/weeklycard`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { WeeklyCardGainInfoView } from "./WeeklyCardGainInfoView"
import { WeeklyCardView } from "./WeeklyCardView"

export default enterViews("ui/module/weeklycard", { WeeklyCardView, WeeklyCardGainInfoView })
