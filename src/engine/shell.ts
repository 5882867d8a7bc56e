import { deployment } from "../base/deployment"
import { EventInvoker } from "../base/EventInvoker"
import { printLogErr } from "../base/log"
import { frame } from "./frame"
import { platform } from "./platform"

type Send = (message: string, text: string) => void

/**
 * The native app that hosts the game. `send` sends it a named message; its replies arrive as events with a text. A
 * native app sets `native` before the game starts and replies with `emit`. Without one, the handlers set with
 * `simulate` run.
 */
class Shell extends EventInvoker {
  native: Send | null = null
  readonly #simulated = new Map<string, (text: string) => void>()

  /** Sends a message. Returns false if there is neither a native app nor a simulated handler. */
  send(message: string, text = ""): boolean {
    const standIn = this.#simulated.get(message)
    if (this.native) this.native(message, text)
    else standIn?.(text)
    return !!(this.native ?? standIn)
  }

  /** Sets the handler of a message for platforms without a native app. */
  simulate(message: string, answer: (text: string) => void): void {
    this.#simulated.set(message, answer)
  }
}

export const shell = new Shell("shell")

shell.simulate("getSystemLanguage", () => shell.emit("getSystemLanguageBack", platform.language))
shell.simulate("getAppVersion", () => shell.emit("getAppVersionBack", deployment.appVersion))
shell.simulate("exitGame", () => platform.exit())
shell.simulate("send_error", text => printLogErr(text))

/** Writes a line to the device's log. */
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
