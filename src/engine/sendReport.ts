import { deployment } from "../base/deployment"
import { HttpClient } from "./HttpClient"
import { platform } from "./platform"

interface Sender {
  server_id: string | number
  uid: string | number
  /** Seconds. */
  log_time: number
  game_version: string
}

/** Tells the makers of a problem, by its number. Nothing waits for it, and when it gets lost nothing changes. */
export function sendReport(code: number, message: string, sender: Sender): void {
  const { server_id, uid, log_time, game_version } = sender
  const fields = {
    server_id,
    uid,
    // The service expects this break and these blanks.
    log_time: `${log_time}\n        `,
    code,
    code_msg: message,
    os: platform.os,
    os_version: platform.osVersion,
    game_version,
  }
  const body = Object.entries(fields).map(([name, value]) => `${name}=${escapeValue(String(value))}`)
  HttpClient.post(`${deployment.monitorHost}/api/apm/${deployment.monitorKey}`, body.join("&"))
}

/** Only what would end or change the value; the service takes all other characters as they are. */
function escapeValue(text: string): string {
  return text.replace(/[%&+]/g, encodeURIComponent)
}
