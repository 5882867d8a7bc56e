import { event } from "../../base/event"
import { GAME_BACK_SHOW } from "../../core/start/Launch"
import type { ServerEntry } from "./LoginDataCache"

/** Events of the login and the connection, on `normalEvent`. */
export const LoginEventDefine = {
  LOGIN_SELECT_SERVER: event<[server: ServerEntry]>("LOGIN_SELECT_SERVER"),
  /** The server has answered the role login. `code` is a `LoginState`. */
  LOGIN_CALLBACK: event<[code: number]>("LOGIN_CALLBACK"),
  /** The game has started. Features load the player's data. */
  LOGIN_SUCCESS: event("LOGIN_SUCCESS"),
  /** The server has ended the session. */
  LOGIN_LOGOUT: event<[reason: string]>("LOGIN_LOGOUT"),
  RECONNECT_START: event("RECONNECT_START"),
  RECONNECT_LOGIN_START: event("RECONNECT_LOGIN_START"),
  /** The connection is back. */
  RECONNECT_NET_LINK: event("RECONNECT_NET_LINK"),
  /** The connection is lost, and no further attempt is made. */
  RECONNECT_NET_CLOSE: event("RECONNECT_NET_CLOSE"),
  GAME_BACK_SHOW,
  /** A recording was uploaded. `key` is its code, `text` its transcript or "". */
  BAIDUSPEECHTOTEXT_BACK: event<[key: string, text: string]>("BAIDUSPEECHTOTEXT_BACK"),
  UPLOADIMGBACK: event<[url: string]>("UPLOADIMGBACK"),
  UPLOADSOUND_BACK: event<[sound: { voicePath: string; vcode: string }]>("UPLOADSOUND_BACK"),
  UPLOADSOUNDText_BACK: event("UPLOADSOUNDText_BACK"),
  PLAYSOUNDBACK: event("PLAYSOUNDBACK"),
  ROLE_SKIN_LEVEL_UP: event("ROLE_SKIN_LEVEL_UP"),
}
