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

/**
 * Sends an error report to the monitoring service. There is no callback, and failures have no effect. `retriesErrors`
 * also retries connection errors and timeouts.
 */
export function sendReport(code: number, message: string, sender: Sender, retriesErrors = false): void {
  const { server_id, uid, log_time, game_version } = sender
  const fields = {
    server_id,
    uid,
    // The service expects this line break and these spaces, and values that aren't escaped.
    log_time: `${log_time}\n        `,
    code,
    code_msg: message,
    os: platform.os,
    os_version: platform.osVersion,
    game_version,
  }
  const body = Object.entries(fields).map(([name, value]) => `${name}=${value}`)
  HttpClient.post(
    `${deployment.monitorHost}/api/apm/${deployment.monitorKey}`,
    body.join("&"),
    undefined,
    3,
    retriesErrors,
  )
}
