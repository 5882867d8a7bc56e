import { Texts } from "../../../build/generated/texts"
import { deployment } from "../../base/deployment"
import { LoginState } from "../../config/contract/login"

/** The login area of the Americas. */
const AREA_US = "mix_us"
/** The login area of Europe. */
const AREA_EU = "mix_us2"

export type LoginArea = typeof AREA_US | typeof AREA_EU

const inCdn = (folder: string) => () => {
  const { origin } = new URL(deployment.remoteAsset)
  return `${origin}/cdnconfig_{0}/${folder}/serv_list.txt`
}
const atPublisher = (folder: string) => () => `${deployment.publisherCdn}cdnconfig_{0}/${folder}/serv_list.txt`

/**
 * URLs of the files that list login centres and gateways, for each type of build. `cdnUrl` replaces "{0}".
 */
export const LoginDefine = {
  AREA_US,
  AREA_EU,
  LOGIN_SERVER_LIST_NEI: () => `${deployment.testHost}vuz_sea/serv_list.txt`,
  LOGIN_SERVER_LIST_WAI_US: inCdn("mix_us_slogin1001_server_lists"),
  LOGIN_SERVER_LIST_WAI_EU: inCdn("mix_us2_slogin1001_server_lists"),
  LOGIN_SERVER_LIST_999: inCdn("mix_ustest_slogin999_server_lists"),
  LOGIN_SERVER_LIST_997: inCdn("/mix_ustest_slogin997_server_lists"),
  LOGIN_SERVER_LIST_996: inCdn("mix_ustest_slogin996_server_lists"),
  LOGIN_SERVER_LIST_995: inCdn("mix_ustest_slogin995_server_lists"),
  LOGIN_SERVER_LIST_800: atPublisher("mix_mobtest_slogin800_server_lists"),
  LOGIN_SERVER_LIST_APK999: atPublisher("mix_zivavavi_slogin999_server_lists"),
  LOGIN_SERVER_LIST_APK997: atPublisher("mix_zivavavi_slogin997_server_lists"),
  LOGIN_SERVER_LIST_APK_WAI: atPublisher("mix_zivavavi_slogin1001_server_lists"),
  LOGIN_SERVER_LIST_APK2_WAI: atPublisher("mix_riradidu2_slogin1001_server_lists"),
} as const

/** Returns the URL of the player's server list. `type` is a value of `SERVER_LIST_TYPE`. */
export function serverListOf(type: number, area: LoginArea): string {
  const lists: Record<number, () => string> = {
    1: LoginDefine.LOGIN_SERVER_LIST_999,
    2: area === AREA_US ? LoginDefine.LOGIN_SERVER_LIST_WAI_US : LoginDefine.LOGIN_SERVER_LIST_WAI_EU,
    3: LoginDefine.LOGIN_SERVER_LIST_997,
    4: LoginDefine.LOGIN_SERVER_LIST_APK999,
    5: LoginDefine.LOGIN_SERVER_LIST_APK997,
    6: LoginDefine.LOGIN_SERVER_LIST_APK_WAI,
    7: LoginDefine.LOGIN_SERVER_LIST_996,
    8: LoginDefine.LOGIN_SERVER_LIST_APK2_WAI,
    9: LoginDefine.LOGIN_SERVER_LIST_800,
    10: LoginDefine.LOGIN_SERVER_LIST_996,
    11: LoginDefine.LOGIN_SERVER_LIST_995,
  }
  return (lists[type] ?? LoginDefine.LOGIN_SERVER_LIST_NEI)()
}

/** Returns the URL of the other area's server list. Most builds have only one area. */
export function otherServerListOf(type: number, area: LoginArea): string {
  const isEurope = area === AREA_EU
  if (type === 1) return isEurope ? LoginDefine.LOGIN_SERVER_LIST_997() : LoginDefine.LOGIN_SERVER_LIST_999()
  if (type === 2) return isEurope ? LoginDefine.LOGIN_SERVER_LIST_WAI_US() : LoginDefine.LOGIN_SERVER_LIST_WAI_EU()
  return LoginDefine.LOGIN_SERVER_LIST_NEI()
}

/** Error texts of the role login. For other codes a general text shows the code. */
export const loginStateTexts: Partial<Record<LoginState, number>> = {
  [LoginState.Maintenance]: Texts.RealmIsInMaintenance,
  [LoginState.VERSION_NOT_RIGHT]: Texts.VersionIsTooOld,
  [LoginState.NO_ROLE_INFO]: Texts.ThisHeroCantBeFound,
  [LoginState.GO_TO_NEW_SERVER]: Texts.RealmIsFull,
  [LoginState.RROR_CREATE_ROLE_LIMIT]: Texts.RealmTakesNoNewHeroes,
  [LoginState.ERROR_IP_CREATE_ROLE_BANNED]: Texts.NoMoreHeroesFromHere,
}

/** Error texts of the login centre, by result code. For other codes the reply's own text is shown. */
export const centreTexts: Partial<Record<number, number>> = {
  1: Texts.TheRequestWasIncomplete,
  2: Texts.ThisAccountDoesntExist,
  3: Texts.LoginHasExpired,
  4: Texts.ThisRealmDoesntExist,
  6: Texts.ThisAccountIsLocked,
  7: Texts.LoginNotChecked,
  8: Texts.LoginNotChecked,
  9: Texts.LoginNotChecked,
  10: Texts.TooManyLogins,
  11: Texts.ThisDeviceCantLogIn,
  164: Texts.NewVersion,
  1950: Texts.AccountLoginHasEnded,
  1951: Texts.TheAccountCantBeFound,
  1952: Texts.TheAccountIsLocked,
  1953: Texts.TheAccountIsBeingDeleted,
  1954: Texts.TheAccountCantBeUsedHere,
  1955: Texts.AccountLoginNotChecked,
}

/** How many times a lost login is repeated, each time at another address of the gateway. */
export const LOGIN_RECONNECTS = 3
