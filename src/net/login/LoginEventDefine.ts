/** What the login and the connection tell on `normalEvent`. */
export const LoginEventDefine = {
  /** With the chosen server. */
  LOGIN_SELECT_SERVER: "LOGIN_SELECT_SERVER",
  /** With the code of the role's login. */
  LOGIN_CALLBACK: "LOGIN_CALLBACK",
  /** The game has been entered; time to load what belongs to the player. */
  LOGIN_SUCCESS: "LOGIN_SUCCESS",
  /** With the text that tells why. */
  LOGIN_LOGOUT: "LOGIN_LOGOUT",
  RECONNECT_START: "RECONNECT_START",
  RECONNECT_LOGIN_START: "RECONNECT_LOGIN_START",
  /** The connection is back. */
  RECONNECT_NET_LINK: "RECONNECT_NET_LINK",
  /** The connection is gone and nothing more is tried. */
  RECONNECT_NET_CLOSE: "RECONNECT_NET_CLOSE",
  GAME_BACK_SHOW: "GAME_BACK_SHOW",
  /** With the key of the recording and its text. */
  BAIDUSPEECHTOTEXT_BACK: "BAIDUSPEECHTOTEXT_BACK",
  /** With the picture's address. */
  UPLOADIMGBACK: "UPLOADIMGBACK",
  UPLOADSOUND_BACK: "UPLOADSOUND_BACK",
  UPLOADSOUNDText_BACK: "UPLOADSOUNDText_BACK",
  PLAYSOUNDBACK: "PLAYSOUNDBACK",
  ROLE_SKIN_LEVEL_UP: "ROLE_SKIN_LEVEL_UP",
} as const
