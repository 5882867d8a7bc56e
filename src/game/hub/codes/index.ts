/*
 * Puts the class on ISInclude under the name that RedeemCodeView passes to ISN.
 */
import { RedeemCodeControl } from "./RedeemCodeControl"

ISInclude.RedeemCodeControl = RedeemCodeControl
