import { deployment } from "../base/deployment"
import { EventInvoker } from "../base/EventInvoker"
import { printLogErr } from "../base/log"
import { frame } from "./frame"
import { platform } from "./platform"

type Send = (message: string, text: string) => void

/**
 * The native app around the game: named messages go out with `send`, its answers come in as named events with a text.
 * A real one sets `native` before the game starts and answers with `emit`. Without it the stand-ins of `simulate` do.
 */
class Shell extends EventInvoker {
  native: Send | null = null
  readonly #standIns = new Map<string, (text: string) => void>()

  /** False when nobody takes the message. */
  send(message: string, text = ""): boolean {
    const standIn = this.#standIns.get(message)
    if (this.native) this.native(message, text)
    else standIn?.(text)
    return !!(this.native ?? standIn)
  }

  /** What happens on a message where there is no native app. */
  simulate(message: string, answer: (text: string) => void): void {
    this.#standIns.set(message, answer)
  }
}

export const shell = new Shell("shell")

shell.simulate("getSystemLanguage", () => shell.emit("getSystemLanguageBack", platform.language))
shell.simulate("getAppVersion", () => shell.emit("getAppVersionBack", deployment.appVersion))
shell.simulate("exitGame", () => platform.exit())
shell.simulate("send_error", text => printLogErr(text))

/** A line for whoever looks at the device's log. */
export function logNative(text: string): void {
  if (platform.os === "ios") shell.send("send_error", text)
  else printLogErr(text)
}

export function leaveGame(): void {
  if (platform.os === "android") {
    shell.send("exitGame")
  } else {
    frame.stop()
    platform.exit()
  }
}
