/** The slingshot game, played in the mid-autumn festival and in the seven-day trial. */

import { goods, goodsList, list, num, point, str, table, text, tuple } from "../columns"

const bullet = {
  id: num,
  name: text,
  type: num,
  /** The launch force. It doesn't depend on the length of the pull. */
  first_force: num,
  speed_effect: num,
  demage_num: num,
  bomb: num,
  item_cost: goods,
  radius: num,
  effect_name: str,
  picture: str,
  des: text,
}

/** One kind of slingshot shot. */
export const Moonfestival_bullet = table("id", bullet)

/** One kind of slingshot shot. */
export const Seven_trial_bullet = table("id", bullet)

const unit = {
  id: num,
  /** 1: an obstacle, 2: mud that slows the bullet, 3: a target. */
  type: num,
  rebound_effect: num,
  speed_effect: num,
  enemy_hp: num,
  defeat_reward: goodsList,
  radius: num,
  effect_name: str,
}

/** One kind of object on the slingshot field. */
export const Moonfestival_unit = table("id", unit)

/** One kind of object on the field. */
export const Seven_trial_unit = table("id", unit)

const field = {
  id: num,
  /** [placement id, unit id, [x, y]] */
  arrange: list(tuple(num, num, point)),
}

/** One layout of the slingshot field. */
export const Moonfestival_stagetemplate = table("id", field)

/** One layout of the slingshot field. */
export const Seven_trial_stagetemplate = table("id", field)

/** One stage of the trial's slingshot game. */
export const Seven_trial_stage = table("id", {
  id: num,
  template: list(list(num)),
  open_day: num,
  limit: num,
  star_step: list(num),
})
