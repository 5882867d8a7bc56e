import { platform } from "../engine/platform"
import { shell } from "../engine/shell"

const TIMEOUT_MS = 5000

/** Sends a query to the native shell and returns its answer, or "" after a timeout. */
export function queryShell(query: "getSystemLanguage" | "getAppVersion"): Promise<string> {
  return new Promise(done => {
    const event = `${query}Back`
    const finish = (text = "") => {
      platform.clearTimer(timer)
      shell.off(event, finish)
      done(text)
    }
    const timer = platform.setTimer(finish, TIMEOUT_MS)
    shell.on(event, finish)
    shell.send(query)
  })
}
