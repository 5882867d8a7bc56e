import { platform } from "../../../engine/platform"
import { tip } from "../../../ui/text/tip"

/** Hands the player's code to the clipboard, once the server has told it. */
export function copyCode(): void {
  const { inviteCode, isKnown } = ISN("CodeInviteDataCache")
  if (!isKnown) return
  platform.copyText(inviteCode)
  tip(999300103)
}
