/*
 * Passes the five views of the recharge module to `enterViews`, keyed by their class names, and
 * exports the result.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { DailyGiftView } from "./DailyGiftView"
import { DevelopStageView } from "./DevelopStageView"
import { PiggyBankJumpView } from "./PiggyBankJumpView"
import { PiggyBankView } from "./PiggyBankView"
import { RechargeGiftView } from "./RechargeGiftView"

export default enterViews("ui/module/recharge", {
  DailyGiftView,
  DevelopStageView,
  PiggyBankJumpView,
  PiggyBankView,
  RechargeGiftView,
})
