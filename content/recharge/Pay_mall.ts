import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { bundle } from "../payment/bundle"

/** The free box of the pay rebate. */
export default [
  {
    ...bundle(303003, GiftType.Limit, 0, "A box for everybody", "Eine Kiste für alle", [
      [Goods.Box, 10],
      [Goods.Hourglass, 3],
    ]),
    buy_times: 1,
    conditon: ["act_type", ActivityType.PayRebate, [1, 9999]],
  },
]
