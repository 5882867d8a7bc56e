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
  /** The app version that belongs to it. */
  version: string
}

export function reportFromBoot(code: number, message: string): void {
  sendReport(code, message, { server_id: 0, uid: 0, log_time: localTime(), game_version: "3.0.3" })
}

/** The release channels that the CDN lists; null once main and backup host have failed twice each. */
export async function fetchChannels(): Promise<Channel[] | null> {
  logNative("download===config.txt")
  // No cache knows this address.
  const unique = `${localTime()}${1 + Math.floor(Math.random() * 99999998)}`
  let url = `${assets.remoteAddress}config.txt`.replace(/^(https?:\/\/[^/]+)/, `$1/cdnconfig_${unique}`)
  for (let failures = 0; ; ) {
    printLog("url ", url)
    const channels = readChannels(await getText(url))
    if (channels) {
      // All else comes from there too, without another wait for the host that failed.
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

/** Null for anything else than a list; a page that some network puts in between is no answer. */
function readChannels(text: string): Channel[] | null {
  try {
    const { list } = JSON.parse(text) as { list?: Channel[] }
    return Array.isArray(list) ? list : null
  } catch {
    return null
  }
}

/** Whether a build comes complete and takes no update. */
export function skipsHotUpdate(channel: string, appVersion: string): boolean {
  if (channel === "public1") return true
  return channel === "preview" && platform.os === "ios" && appVersion !== "9.0.2" && appVersion !== "9.0.4"
}

/** The clock of these requests and reports: the device's, moved to UTC+8. */
function localTime(): number {
  return Math.floor((platform.date() + platform.timeZoneOffset() * 60000 + 28800000) / 1000)
}
