import { enterViews } from "../../../ui/view/enterViews"
import { ActivityType } from "../framework/ActivityDefine"
import { ActivityPayRebateTipsView } from "./ActivityPayRebateTipsView"
import { ActivityPayRebateView } from "./ActivityPayRebateView"
import { ActivityRebateTipsView } from "./ActivityRebateTipsView"
import { ActivityRebateView } from "./ActivityRebateView"
import { rechargeGoals } from "./rechargeGoals"

const { AccRechargeDaily, AccRechargeTotal, AccRechargeDay, AccRechargeTotal2, AccRechargeDay2 } = ActivityType

export default enterViews("ui/module/activity", {
  ActivityRebateView,
  ActivityRebateTipsView,
  ActivityPayRebateView,
  ActivityPayRebateTipsView,
  AccRechargeView: rechargeGoals(AccRechargeDaily, AccRechargeTotal, AccRechargeDay),
  AccRechargeBaseView: rechargeGoals(AccRechargeTotal),
  AccRechargeTotalView: rechargeGoals(AccRechargeTotal),
  AccRechargeDayView: rechargeGoals(AccRechargeDay),
  AccRechargeTotalView2: rechargeGoals(AccRechargeTotal2),
  AccRechargeDayView2: rechargeGoals(AccRechargeDay2),
})
