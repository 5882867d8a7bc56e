import { printLogErr } from "../../base/log"

/** Nothing more will start; the player may try again. */
export function endStart(reason: string): void {
  const boot = GameLoadingView.instance
  printLogErr(reason)
  boot.showExitGameNotice(boot.GetInitLanauage(16))
}
