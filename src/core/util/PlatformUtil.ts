import { printLog, printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import { stage } from "../../engine/stage"

const nothing = () => {}

/** One of the three that the makers' services know. */
function deviceSystem(): "android" | "ios" | "windows" {
  const { os, userAgent = "" } = platform
  if (os === "android" || os === "ios") return os
  if (/Android/.test(userAgent)) return "android"
  return /iPhone|iPad/.test(userAgent) ? "ios" : "windows"
}

/** What players may allow a platform to tell. */
export const PlatformAuthSetting = { UserInfo: "scope.userInfo" } as const

/**
 * The services of a platform that hosts small games: its players' names, ranks, clubs and keyboards. This build stands on
 * its own and has none of them, so most do nothing; a build for such a platform fills them in.
 */
export const PlatformUtil = {
  HasGetUserInfoAuth: false,

  get systemInfo() {
    return { brand: "web", model: "web", platform: deviceSystem(), appId: "0" }
  },

  /** Starts the script machine again. */
  restartGame(): void {
    printLogErr("restartVM")
    platform.restart()
  },

  /** How far bars at the top move down for the device's own, as a share of the height. */
  getMeunButtonTopDelta(): number {
    return stage.topShare
  },

  /** A platform opens a questionnaire with this, the player's account and address; here the log gets what isn't private. */
  showQuestionPage(questionnaireId: number, roleName: string, level: number): void {
    const { plat, loginGameId, loginServer, roleId } = loginControl.data
    const fields = {
      game: "idlerpg",
      platform: `${plat}_${loginGameId}`,
      server: `S${loginServer?.id ?? ""}`,
      device: PlatformUtil.systemInfo.platform,
      questionnaireId,
      roleId,
      roleName,
      level,
      vipLevel: 0,
      payMoney: 0,
      power: 0,
      themeColor: "ff7b54",
      backgroundColor: "fff8e7",
    }
    printLog(`query ${new URLSearchParams(Object.entries(fields).map(([key, value]) => [key, String(value)]))}`)
  },

  GetSoundScope(callback: () => void): void {
    callback()
  },

  GetBatterInfo(callback: (percent: number) => void): void {
    callback(100)
  },

  getUserInfo(callback: (name: string, picture: string, isGiven: boolean) => void): void {
    callback("", "", false)
  },

  hasAuthSeting: (_name: string) => true,
  setAuthSeting: nothing as (name: string, value: boolean) => void,
  createUserInfoButton: nothing as (...values: unknown[]) => undefined,
  createGameClubButton: nothing as (...values: unknown[]) => undefined,
  /** Calls back if the platform has this way into the game. */
  checkScene: nothing as (scene: string, onFound: () => void) => void,
  /** Calls back whenever the platform shows the game again. */
  TTOnShow: nothing as (onShow: () => void) => void,
  CreateContactButton: nothing as (...values: unknown[]) => void,
  ShowContactButton: nothing,
  HideContactButton: nothing,

  openFriendRank: (_type = 1) => 0,
  setUserCloudStorage: (..._values: unknown[]) => 0,
  shareAppMessage: (..._values: unknown[]) => 0,

  checkIsCurrentEditBox: (_box: unknown) => false,
  UpdateCurrentEditBox: nothing as (box: unknown) => void,
  ClearCurrentEditBox: nothing as (box: unknown) => void,
  ClearEditBox: nothing,
  ListionKeyboardComplete: nothing,

  playVideo: nothing as (...values: unknown[]) => void,
  closeVideo: nothing,
  vibrateShort: nothing as (...values: unknown[]) => void,
  vibrateLong: nothing,

  // What a platform wants to be told, or asked, as the game starts and comes back.
  checkIsIphoneX: nothing,
  checkGameUpdate: nothing,
  checkIsOpenByCard: nothing,
  setSkeepScreenOn: nothing,
  getUserSetting: nothing,
  ByteDanceOnShow: nothing,
  GetLib: nothing,
}
