import { event } from "../../base/event"
import { GAME_BACK_SHOW } from "../../core/start/Launch"
import type { ServerEntry } from "./LoginDataCache"
/** What the login and the connection tell on `normalEvent`. */
export const LoginEventDefine = {
  /** With the chosen server. */
  LOGIN_SELECT_SERVER: event<[server: ServerEntry]>("LOGIN_SELECT_SERVER"),
  /** With the code of the role's login. */
  LOGIN_CALLBACK: event<[code: number]>("LOGIN_CALLBACK"),
  /** The game has been entered; time to load what belongs to the player. */
  LOGIN_SUCCESS: event("LOGIN_SUCCESS"),
  /** With the text that tells why. */
  LOGIN_LOGOUT: event<[reason: string]>("LOGIN_LOGOUT"),
  RECONNECT_START: event("RECONNECT_START"),
  RECONNECT_LOGIN_START: event("RECONNECT_LOGIN_START"),
  /** The connection is back. */
  RECONNECT_NET_LINK: event("RECONNECT_NET_LINK"),
  /** The connection is gone and nothing more is tried. */
  RECONNECT_NET_CLOSE: event("RECONNECT_NET_CLOSE"),
  GAME_BACK_SHOW,
  /** With the key of the recording and its text. */
  BAIDUSPEECHTOTEXT_BACK: event<[key: string, text: string]>("BAIDUSPEECHTOTEXT_BACK"),
  /** With the picture's address. */
  UPLOADIMGBACK: event<[url: string]>("UPLOADIMGBACK"),
  /** With the recording and its key. */
  UPLOADSOUND_BACK: event<[sound: { voicePath: string; vcode: string }]>("UPLOADSOUND_BACK"),
  UPLOADSOUNDText_BACK: event("UPLOADSOUNDText_BACK"),
  PLAYSOUNDBACK: event("PLAYSOUNDBACK"),
  ROLE_SKIN_LEVEL_UP: event("ROLE_SKIN_LEVEL_UP"),
}
