/** The car park, where mounts earn money. */

import { attributes, goodsList, list, mixed, num, range, ref, str, table, text, tuple } from "../columns"

/** One level of a car. */
export const Parking_mount = table(["id", "level"], {
  id: ref("Mount"),
  level: num,
  expend: num,
  own_attrs: attributes,
  /** Parking coins per minute. */
  rate: num,
  drop_id: num,
  drop_show: list(ref("Goods")),
  power: num,
})

/** One level of a decoration. */
export const Parking_design = table(["id", "level"], {
  id: num,
  level: num,
  /** Where the decoration stands: 1 door, 2 ground, 3 fence, 4 lamp, 5 ornament. */
  position: num,
  expend: goodsList,
  own_attrs: attributes,
  effect: list(tuple(str, num)),
  pvp_effect: attributes,
  /** 1: the default decoration of its slot. */
  if_initial: num,
  pos_occupy: list(num),
  name: text,
  path: str,
  show_path: str,
  icon: str,
  admin_path: str,
  park_pos: str,
  park_stage: str,
  scaling: num,
  desc: text,
  desc_parm: list(mixed),
  power: num,
})

/** One kind of car-park log entry. */
export const Parking_log = table("id", {
  id: num,
  serv_macro: str,
  name: text,
  type: num,
  desc: text,
})

/** One parking-time step. */
export const Parking_time = table("id", {
  id: num,
  interval: num,
  rate_alter: num,
  drop_num: num,
  if_beaten: num,
})

/** One stack count of a robbery debuff. */
export const Park_pvp_debuff = table(["num", "type"], {
  num: num,
  /** 1: affects one parked mount, 2: affects the whole car park. */
  type: num,
  skill_id: ref("Skill"),
  time: num,
  lose_cd: num,
  debuff_desc: text,
  desc_parm: list(mixed),
})

/** The reward of one band of ranks in the cross-server car-park ranks. */
export const Park_cross_reward = table(
  "id",
  {
    id: num,
    type: num,
    rank: range,
    reward: goodsList,
  },
  ["type"],
)
