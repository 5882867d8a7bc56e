import { printLog, printLogErr } from "../../base/log"
import { platform } from "../../engine/platform"
import { stage } from "../../engine/stage"

const nothing = () => {}

/** Returns one of the three system names that the login centre accepts. */
function deviceSystem(): "android" | "ios" | "windows" {
  const { os, userAgent = "" } = platform
  if (os === "android" || os === "ios") return os
  if (/Android/.test(userAgent)) return "android"
  return /iPhone|iPad/.test(userAgent) ? "ios" : "windows"
}

/** Names of the platform's permissions. */
export const PlatformAuthSetting = { UserInfo: "scope.userInfo" } as const

/**
 * The services of a platform for mini-games, such as names, ranks, clubs and keyboards. This build runs without such a
 * platform, so most functions do nothing. Builds for a platform implement them.
 */
export const PlatformUtil = {
  HasGetUserInfoAuth: false,

  get systemInfo() {
    return { brand: "web", model: "web", platform: deviceSystem(), appId: "0" }
  },

  /** Restarts the game from the boot screen. */
  restartGame(): void {
    printLogErr("restartVM")
    platform.restart()
  },

  /** By which fraction of the height bars at the top move down to stay clear of the device's notch. */
  getMeunButtonTopDelta(): number {
    return stage.topShare
  },

  /** On a platform this opens a questionnaire. Here it logs the parameters, without the account and IP address. */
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
  /** Calls `onFound` if the platform supports this way to open the game. */
  checkScene: nothing as (scene: string, onFound: () => void) => void,
  /** Calls `onShow` whenever the platform shows the game again. */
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

  // These are called when the game starts or returns to the foreground.
  checkIsIphoneX: nothing,
  checkGameUpdate: nothing,
  checkIsOpenByCard: nothing,
  setSkeepScreenOn: nothing,
  getUserSetting: nothing,
  ByteDanceOnShow: nothing,
  GetLib: nothing,
}
