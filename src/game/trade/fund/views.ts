/*
 * Enters both fund views under one shared path.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { FundBuyView } from "./FundBuyView"
import { FundView } from "./FundView"

export default enterViews("ui/module/recharge", { FundBuyView, FundView })
