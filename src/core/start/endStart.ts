import { BootText } from "../../base/BootText"
import { printLogErr } from "../../base/log"

/** Shows a notice that the game can't start, with a retry button. `reason` is for the log. */
export function endStart(reason: string): void {
  const boot = GameLoadingView.instance
  printLogErr(reason)
  boot.showExitGameNotice(boot.GetInitLanauage(BootText.MissingFiles))
}
