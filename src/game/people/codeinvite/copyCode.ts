import { Texts } from "../../../../build/generated/texts"
import { BrowserUtil } from "../../../core/util/BrowserUtil"
import { tip } from "../../../ui/text/tip"

/** Copies the player's invite code to the clipboard. */
export function copyCode(): void {
  if (BrowserUtil.copy(ISN("CodeInviteDataCache").inviteCode)) tip(Texts.Copied)
}
