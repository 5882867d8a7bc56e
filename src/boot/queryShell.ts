import { platform } from "../engine/platform"
import { shell } from "../engine/shell"

const patienceMs = 5000

/** The app's answer to a question; "" when it keeps silent. */
export function queryShell(question: "getSystemLanguage" | "getAppVersion"): Promise<string> {
  return new Promise(done => {
    const answer = `${question}Back`
    const finish = (text = "") => {
      platform.clearTimer(timer)
      shell.off(answer, finish)
      done(text)
    }
    const timer = platform.setTimer(finish, patienceMs)
    shell.on(answer, finish)
    shell.send(question)
  })
}
