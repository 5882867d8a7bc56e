/*
 * Registers the recharge and rebate views through enterViews, each under its name, with the path
 * ui/module/activity. The classes declared here add nothing to RechargeGoalsView except the list
 * of activity types they cover.
 */
import { ActivityType } from "../../../config/contract/activities"
import { enterViews } from "../../../ui/view/enterViews"
import { ActivityPayRebateTipsView } from "./ActivityPayRebateTipsView"
import { ActivityPayRebateView } from "./ActivityPayRebateView"
import { ActivityRebateTipsView } from "./ActivityRebateTipsView"
import { ActivityRebateView } from "./ActivityRebateView"
import { RechargeGoalsView } from "./RechargeGoalsView"

class AccRechargeView extends RechargeGoalsView {
  /**
   * The one view here that covers several types: the daily, total and day variants share it.
   */
  override readonly types = [ActivityType.AccRechargeDaily, ActivityType.AccRechargeTotal, ActivityType.AccRechargeDay]
}

class AccRechargeTotalView extends RechargeGoalsView {
  override readonly types = [ActivityType.AccRechargeTotal]
}

class AccRechargeDayView extends RechargeGoalsView {
  override readonly types = [ActivityType.AccRechargeDay]
}

class AccRechargeTotalView2 extends RechargeGoalsView {
  override readonly types = [ActivityType.AccRechargeTotal2]
}

class AccRechargeDayView2 extends RechargeGoalsView {
  override readonly types = [ActivityType.AccRechargeDay2]
}

/**
 * AccRechargeBaseView is a second name for AccRechargeTotalView, so both keys lead to the same
 * class. The other keys match their class names.
 */
export default enterViews("ui/module/activity", {
  ActivityRebateView,
  ActivityRebateTipsView,
  ActivityPayRebateView,
  ActivityPayRebateTipsView,
  AccRechargeView,
  AccRechargeBaseView: AccRechargeTotalView,
  AccRechargeTotalView,
  AccRechargeDayView,
  AccRechargeTotalView2,
  AccRechargeDayView2,
})
