import { Texts } from "../../../../build/generated/texts"
import { BrowserUtil } from "../../../core/util/BrowserUtil"
import { tip } from "../../../ui/text/tip"

/** Copies the player's invite code to the clipboard, if the server has sent it. */
export function copyCode(): void {
  const { inviteCode, isKnown } = ISN("CodeInviteDataCache")
  if (!isKnown) return
  if (BrowserUtil.copy(inviteCode)) tip(Texts.Copied)
}
