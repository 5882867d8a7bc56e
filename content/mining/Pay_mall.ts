import { Goods } from "../../build/generated/goods"
import { bundle } from "../payment/bundle"

const PASS = 10

export default [{ ...bundle(70001, PASS, 5, "Shaft pass", "Schachtpass", [[Goods.Diamond, 300]]), buy_times: 1 }]
