/** Result codes of the role login. Reconnects use `SUCCESS` and `IP_SEALED`, too. */
export enum LoginState {
  SUCCESS = 0,
  Maintenance = 3,
  /** The role is locked. */
  IP_SEALED = 8,
  SERVER_MAINTAIN = 23,
  CHECK_FAIL = 25,
  TIMEOUT = 26,
  FAIL = 29,
  CREATE_ROLE_FAIL = 30,
  ROLE_LIMIT = 31,
  VERSION_NOT_RIGHT = 164,
  NO_ROLE_INFO = 187,
  GO_TO_NEW_SERVER = 200,
  RROR_CREATE_ROLE_LIMIT = 201,
  ERROR_IP_CREATE_ROLE_BANNED = 202,
}

/** The `code` of a logout because the role has logged in on another device. */
export const LOGOUT_ELSEWHERE = 2
