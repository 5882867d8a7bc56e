import { onBackupHost } from "../base/backupHost"
import { printLog } from "../base/log"
import { useBackupHost } from "../core/start/remoteAddress"
import { assets } from "../engine/assets/assets"
import { HttpClient, HttpCode } from "../engine/HttpClient"
import { platform } from "../engine/platform"
import { sendReport } from "../engine/sendReport"
import { logNative } from "../engine/shell"

interface Channel {
  key: string
  /** The app version that uses this channel. */
  version: string
}

export function reportFromBoot(code: number, message: string): void {
  sendReport(code, message, { server_id: 0, uid: 0, log_time: localTime(), game_version: "3.0.3" }, true)
}

/** Fetches the list of release channels. Returns null after two failures of each host: the CDN's and its backup. */
export async function fetchChannels(): Promise<Channel[] | null> {
  logNative("download===config.txt")
  // A unique address bypasses caches.
  const unique = `${localTime()}${1 + Math.floor(Math.random() * 99999998)}`
  let url = `${assets.remoteAddress}config.txt`.replace(/^(https?:\/\/[^/]+)/, `$1/cdnconfig_${unique}`)
  printLog("url ", url)
  for (let failures = 0; ; ) {
    const text = await getText(url)
    const channels = readChannels(text)
    if (channels) {
      printLog("geturldata :", text)
      // Other files come from the backup host too, without waiting for the failed host again.
      if (failures > 1) useBackupHost()
      return channels
    }
    failures++
    if (failures > 3) break
    if (failures > 1) {
      reportFromBoot(9995, "加载主域名上关键文件失败")
      reportFromBoot(9994, "加载备用域名上关键文件")
      url = onBackupHost(url)
    }
    printLog("request again ", url)
  }
  reportFromBoot(9993, "加载备用域名关键文件失败")
  return null
}

function getText(url: string): Promise<string> {
  return new Promise(done => HttpClient.get(url, (code, text = "") => done(code === HttpCode.Ok ? text : "")))
}

/** Returns null for anything but a list, such as the sign-in page of a public network. */
function readChannels(text: string): Channel[] | null {
  try {
    const { list } = JSON.parse(text) as { list?: Channel[] }
    return Array.isArray(list) ? list : null
  } catch {
    return null
  }
}

/** Whether a build never looks for updates. */
export function skipsHotUpdate(channel: string, appVersion: string): boolean {
  if (channel === "public1") return true
  return channel === "preview" && platform.os === "ios" && appVersion !== "9.0.2" && appVersion !== "9.0.4"
}

/** The time in UTC+8 that these requests and reports contain, in seconds. */
function localTime(): number {
  return Math.floor((platform.date() + platform.timeZoneOffset() * 60000 + 28800000) / 1000)
}
