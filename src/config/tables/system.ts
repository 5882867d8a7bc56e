/** Small tables that many features share. */

import { num, range, str, table, text } from "../columns"

/** One quality grade. */
export const Color = table("id", {
  id: num,
  name: text,
  /** Suffix of the statue's sprite names. */
  statue_name: str,
  /** Text colour of names with this quality. */
  color: str,
  /** Text colour in rich texts. */
  color2: str,
  path: str,
  big_path: str,
  /** Prefab in prefab/ui-effect. Empty: none. */
  effect_path: str,
})

/** What players read when the server refuses something. `id` is the code in the reply. */
export const ErrorInfo = table("id", {
  id: num,
  info: text,
})

/** One sound effect. */
export const Sound = table("id", {
  id: num,
  path: str,
  /** Minimum time between two playbacks, in milliseconds. */
  cd: num,
  /** Maximum number of simultaneous playbacks. 0: no limit. */
  max: num,
})

/** The login area for each continent. A service finds the continent by the player's IP address. */
export const Globalzone = table("id", {
  /** Continent code. */
  id: str,
  zone: str,
})

/** One server group of the server picker. */
export const Sever_list = table("id", {
  id: num,
  name: text,
  /** [first, last] server id. */
  sever_id: range,
  /** Tab of the server picker. */
  type: num,
  /** Login area. */
  plat: str,
})

/** Not read by the client. */
export const Gameid = table("game_id", {
  game_id: num,
  key: str,
  desc: text,
})
