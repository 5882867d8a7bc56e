import { bundle } from "../payment/bundle"

const PASS = 10

export default [{ ...bundle(70001, PASS, 5, "Shaft pass", "Schachtpass", [[2, 300]]), buy_times: 1 }]
