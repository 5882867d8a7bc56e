import { Texts } from "../../../../build/generated/texts"
import { BrowserUtil } from "../../../core/util/BrowserUtil"
import { tip } from "../../../ui/text/tip"

/** Hands the player's code to the clipboard, once the server has told it. */
export function copyCode(): void {
  const { inviteCode, isKnown } = ISN("CodeInviteDataCache")
  if (!isKnown) return
  if (BrowserUtil.copy(inviteCode)) tip(Texts.Copied)
}
