/** The cross-server war. */

import { goodsList, list, mixed, num, range, str, table, text, textId } from "../columns"

/** One war map. */
export const Scene = table("id", {
  id: num,
  name: text,
  type: num,
  map_wh: range,
  desc: text,
  picture: str,
  level: range,
  map_path: str,
  mini_map_path: str,
})

/** One kind of map monster. */
export const Monster = table("id", {
  id: num,
  obj_type: num,
  head: str,
  scene_head: str,
})

/** One war job. */
export const Cross_war_job = table("id", {
  id: num,
  name: text,
  buff: list(num),
  speed: num,
  attack_distance: num,
  auto_attack: num,
  sight_list: num,
  desc: list(textId),
  icon: str,
})

/** One setting of the war. */
export const Cross_war_kv = table("id", {
  id: num,
  value: list(mixed),
})

/** One power band of idle income. */
export const Cross_war_idle_reward = table("id", {
  id: num,
  /** [lowest, highest]. A highest power of 0 means no limit. */
  power: range,
  reward: goodsList,
})

/** One rank band of a rank list's rewards. */
export const Cross_war_rank_reward = table(
  "id",
  {
    id: num,
    type: num,
    /** [first, last]. A last rank of 0 means no limit. */
    range: range,
    reward: goodsList,
  },
  ["type"],
)

/** One power-ratio step of the model scale. */
export const Cross_war_head_scale = table("id", {
  id: num,
  /** The other player's power divided by the own power, in parts of 10000. */
  power_radio: num,
  big_scale: num,
  small_scale: num,
})
