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

/** Sends an error report to the monitoring service. There is no callback, and failures have no effect. */
export function sendReport(code: number, message: string, sender: Sender): void {
  const { server_id, uid, log_time, game_version } = sender
  const fields = {
    server_id,
    uid,
    // The service expects this line break and these spaces.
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

/** Escapes only characters that would end or change the value. The service doesn't decode others. */
function escapeValue(text: string): string {
  return text.replace(/[%&+]/g, encodeURIComponent)
}
