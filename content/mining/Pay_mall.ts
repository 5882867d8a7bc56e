/*
 * Defines the pass bundle of the mining event through `passBundle`.
 */
import { Goods } from "../../build/generated/goods"
import { passBundle } from "../payment/bundle"

export default [passBundle(70001, 5, "Shaft pass", "Schachtpass", [[Goods.Diamond, 300]])]
