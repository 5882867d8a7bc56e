import { onBackupHost } from "../base/backupHost"
import { GlobalDefine } from "../base/GlobalDefine"
import { printLog } from "../base/log"
import { TimeUtil } from "../core/util/TimeUtil"
import { HttpClient, HttpCode } from "../engine/HttpClient"

const TRIES = 3
let pending = 0
let failures = 0

/**
 * Fetches a text of the CDN that the game can't go on without: after the fourth failure a notice ends it. One such request
 * is under way at a time, a new one takes the place of the one before. "{0}" in the address becomes what no cache has seen.
 */
export function requestUrl(url: string, mayUseBackup: boolean, done: (text: string) => void): void {
  HttpClient.abort(pending)
  const address = cdnUrl(url, mayUseBackup)
  printLog("url ", address)
  pending = HttpClient.get(address, (code, text = "") => {
    pending = 0
    if (code === HttpCode.Ok) {
      failures = 0
      done(text)
    } else if (failures < TRIES) {
      if (++failures > 1 && mayUseBackup) GlobalDefine.USE_BACKCDN = true
      printLog("request again ", address)
      requestUrl(address, mayUseBackup, done)
    } else {
      const screen = GameLoadingView.instance
      screen.show()
      screen.showExitGameNotice(screen.GetInitLanauage(16))
    }
  })
}

/** An address of the CDN as it is to be asked now: on the backup host once that is in use, and past every cache. */
export function cdnUrl(url: string, mayUseBackup = true): string {
  const unseen = `${TimeUtil.getLocalTime()}${1 + Math.floor(Math.random() * 99999998)}`
  return (mayUseBackup && GlobalDefine.USE_BACKCDN ? onBackupHost(url) : url).replace("{0}", unseen)
}
