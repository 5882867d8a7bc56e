/*
 * Passes the four offer windows to `enterViews`, keyed by class name, so renaming a class also
 * changes its key.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { PayOfficialRewardView } from "./PayOfficialRewardView"
import { PayPopView } from "./PayPopView"
import { PayPushView } from "./PayPushView"
import { PayRechargeRewardView } from "./PayRechargeRewardView"

export default enterViews("ui/module/shop", { PayOfficialRewardView, PayPopView, PayPushView, PayRechargeRewardView })
