import { BootText } from "../base/BootText"
import { onBackupHost } from "../base/backupHost"
import { GlobalDefine } from "../base/GlobalDefine"
import { printLog } from "../base/log"
import { TimeUtil } from "../core/util/TimeUtil"
import { HttpClient, HttpCode } from "../engine/HttpClient"

const TRIES = 3
let pending = 0
let failures = 0

/**
 * Loads a text file from the CDN that the game depends on: after the fourth failure a notice ends the game. Only one
 * request runs at a time; a new request cancels the previous one. The URL is passed through `cdnUrl`.
 */
export function requestUrl(url: string, mayUseBackup: boolean, done: (text: string) => void): void {
  HttpClient.abort(pending)
  const address = cdnUrl(url, mayUseBackup)
  printLog("url ", address)
  pending = HttpClient.get(address, (code, text = "") => {
    pending = 0
    if (code === HttpCode.Ok) {
      failures = 0
      printLog("geturldata :", text)
      done(text)
    } else if (failures < TRIES) {
      if (++failures > 1 && mayUseBackup) GlobalDefine.USE_BACKCDN = true
      printLog("request again ", address)
      requestUrl(address, mayUseBackup, done)
    } else {
      const screen = GameLoadingView.instance
      screen.show()
      screen.showExitGameNotice(screen.GetInitLanauage(BootText.MissingFiles))
    }
  })
}

/**
 * Returns the URL from which to load a CDN file. Its host is the backup host once that is in use, and "{0}" becomes a
 * unique number, so that no cache answers.
 */
export function cdnUrl(url: string, mayUseBackup = true): string {
  const unique = `${TimeUtil.getLocalTime()}${1 + Math.floor(Math.random() * 99999998)}`
  return (mayUseBackup && GlobalDefine.USE_BACKCDN ? onBackupHost(url) : url).replace("{0}", unique)
}
