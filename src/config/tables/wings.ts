/** Wings, their feathers and talents. */

import {
  attributes,
  goodsList,
  list,
  mixed,
  num,
  openRule,
  point,
  priceIn,
  ref,
  skills,
  str,
  table,
  text,
  tuple,
} from "../columns"
import { TALENT_ITEM } from "../contract/goods"

/** One wing look. */
export const Back_decoration = table("id", {
  id: num,
  name: text,
  form: num,
  type: num,
  path: str,
  binds: list(point),
  icon_small: str,
  quality: ref("Color"),
  open_time: openRule,
  back_location_adjust: num,
})

/** One level of one feather. */
export const Back_level = table(["id", "level"], {
  /** Feather id. */
  id: num,
  level: num,
  /** Total experience at the start of the level. */
  expend_exp: num,
  expend_goods: goodsList,
  attr: attributes,
  power: num,
  /** 1: not reachable with experience, only with the bonus of the collection book. */
  era_level: num,
  icon_show: str,
})

/** One level of one wing talent. */
export const Back_talent = table(["id", "level"], {
  id: num,
  level: num,
  name: text,
  icon: str,
  /** Page of the talent tree, 1 to 3. */
  job_type: num,
  color_type: num,
  describe: text,
  desc_parm: list(mixed),
  cost: list(priceIn(TALENT_ITEM)),
  /** The talents below this one in the tree. */
  connect_id: list(ref("Back_talent")),
  /** [talent, level]. The talent opens when all levels of `condition_1` or all of `condition_2` are reached. */
  condition_1: list(tuple(ref("Back_talent"), num)),
  condition_2: list(tuple(ref("Back_talent"), num)),
  attr: attributes,
  skill: skills,
  power: num,
})

/** One entry of the wing collection book. */
export const Back_book = table("id", {
  id: num,
  /** Wings that the player must own. */
  condition: list(ref("Back_decoration")),
  /** Bonus on the level of every feather. */
  level: num,
})
