import { Goods } from "../../build/generated/goods"
import { StepPrice } from "../../src/config/contract/eventGames"
import { CHAPTERS, LANES } from "../chapters/reverse"
import { levels } from "../curve"
import { stepBundle } from "./stepBundles"

/** Only the last reward of a day is sold, because rewards are claimed in order. */
export default levels(CHAPTERS, day =>
  levels(LANES, star => ({
    id: 10 * day + star,
    day,
    star_num: star,
    get_way: star === LANES ? [StepPrice.Bundle, stepBundle(day)] : [],
    reward: star === LANES ? [] : star === 1 ? [[Goods.Diamond, 20 + 10 * day]] : [[Goods.Spoils, 1]],
    desc:
      star === 1
        ? { en: "Needs ##1 star of this day", de: "Braucht ##1 Stern dieses Tages" }
        : { en: "Needs ##1 stars of this day", de: "Braucht ##1 Sterne dieses Tages" },
    desc_parm: [star],
  })),
).flat()
