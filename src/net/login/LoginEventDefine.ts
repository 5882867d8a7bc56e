import { event } from "../../base/event"
import type { LoginState } from "../../config/contract/login"
import { GAME_BACK_SHOW } from "../../core/start/Launch"
import type { ServerEntry } from "./LoginDataCache"

/** Events of the login and the connection, on `normalEvent`. */
export const LoginEventDefine = {
  /** The player has chosen a server from the list. */
  LOGIN_SELECT_SERVER: event<[server: ServerEntry]>("LOGIN_SELECT_SERVER"),
  /** The server has answered the role login. */
  LOGIN_CALLBACK: event<[code: LoginState]>("LOGIN_CALLBACK"),
  /** The game has started. Features load the player's data. */
  LOGIN_SUCCESS: event("LOGIN_SUCCESS"),
  /** The server has ended the session. */
  LOGIN_LOGOUT: event<[reason: string]>("LOGIN_LOGOUT"),
  /** The connection is lost. The client tries to open it again. */
  RECONNECT_START: event("RECONNECT_START"),
  /** The client logs in again, because the connection alone couldn't be restored. */
  RECONNECT_LOGIN_START: event("RECONNECT_LOGIN_START"),
  /** The connection is back. */
  RECONNECT_NET_LINK: event("RECONNECT_NET_LINK"),
  /** The connection is lost, and no further attempt is made. */
  RECONNECT_NET_CLOSE: event("RECONNECT_NET_CLOSE"),
  GAME_BACK_SHOW,
  /** A recording was uploaded. `key` is its code, `text` its transcript or "". */
  BAIDUSPEECHTOTEXT_BACK: event<[key: string, text: string]>("BAIDUSPEECHTOTEXT_BACK"),
  /** A picture was uploaded. */
  UPLOADIMGBACK: event<[url: string]>("UPLOADIMGBACK"),
  /** Never emitted. */
  UPLOADSOUND_BACK: event<[sound: { voicePath: string; vcode: string }]>("UPLOADSOUND_BACK"),
  /** Never emitted, because nothing calls `setSoundTxt`. */
  UPLOADSOUNDText_BACK: event("UPLOADSOUNDText_BACK"),
  /** Never emitted. */
  PLAYSOUNDBACK: event("PLAYSOUNDBACK"),
  /** Never emitted: see `RoleEventDefine`. */
  ROLE_SKIN_LEVEL_UP: event("ROLE_SKIN_LEVEL_UP"),
}
