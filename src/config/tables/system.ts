/** Small tables that many features share. */

import { num, range, str, table, text } from "../columns"

/** One quality grade. */
export const Color = table("id", {
  id: num,
  name: text,
  /** Ends the names of the statue's sprites. */
  statue_name: str,
  /** Of names shown in this grade. */
  color: str,
  /** Of rich texts. */
  color2: str,
  path: str,
  big_path: str,
  /** Below prefab/ui-effect; empty is none. */
  effect_path: str,
})

/** The message shown for one result or error code of a server reply. */
export const ErrorInfo = table("id", {
  id: num,
  info: text,
})

/** One sound effect. */
export const Sound = table("id", {
  id: num,
  path: str,
  /** Milliseconds before it may sound again. */
  cd: num,
  /** How many may sound at once; 0 is no limit. */
  max: num,
})

/** One continent code of the IP-information reply, and the login area that it maps to. */
export const Globalzone = table("id", {
  /** A continent's code. */
  id: str,
  zone: str,
})

/** One server group of the server picker. */
export const Sever_list = table("id", {
  id: num,
  name: text,
  /** The first and the last server. */
  sever_id: range,
  type: num,
  /** The area it belongs to. */
  plat: str,
})

/** A game id with a key and a description. */
export const Gameid = table("game_id", {
  game_id: num,
  key: str,
  desc: text,
})
