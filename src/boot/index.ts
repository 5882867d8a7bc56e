/*
 * Builds the scene, starts `frame` and then runs `bootGame`, whose rejection is logged and shown
 * as an exit notice.
 */
import "../art/boot"
import { BootText } from "../base/BootText"
import { printLogException } from "../base/log"
import { buildScene } from "../engine/buildScene"
import { frame } from "../engine/frame"
import { bootGame } from "./bootGame"
import { GameLoadingView as BootScreen } from "./GameLoadingView"

declare global {
  var GameLoadingView: typeof BootScreen
}

/** Starts the program. Requires `setPlatform`. */
export function boot(): void {
  globalThis.GameLoadingView = BootScreen
  buildScene()
  frame.start()
  bootGame().catch(error => {
    printLogException(error, "boot")
    const screen = BootScreen.instance
    // If no boot screen exists yet, `?.` also skips the text look-up, so the error is only logged.
    screen?.showExitGameNotice(screen.GetInitLanauage(BootText.MissingFiles))
  })
}
