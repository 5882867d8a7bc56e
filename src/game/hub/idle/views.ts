/*
 * Passes `IdleRewardView` to `enterViews` together with the path `ui/module/idle`.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { IdleRewardView } from "./IdleRewardView"

export default enterViews("ui/module/idle", { IdleRewardView })
