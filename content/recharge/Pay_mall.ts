import { bundle } from "../payment/bundle"

const LIMIT = 4
const [box, hourglass] = [1001, 1002]

/** Beside the boxes of thanks. */
export default [
  {
    ...bundle(303003, LIMIT, 0, "A box for everybody", "Eine Kiste für alle", [
      [box, 10],
      [hourglass, 3],
    ]),
    ...{ buy_times: 1, conditon: ["act_type", 2002, [1, 9999]] },
  },
]
