import type { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { tip } from "../../../../ui/text/tip"

/** Shows the text and returns true if the player hasn't reached the level that is required to chat. */
export function refuseBelowChatLevel(text: Texts): boolean {
  const isOpen = ISN("ChatDataCache").IsOpenInput()
  if (!isOpen) tip(text, ConfigGlobal.chat_level)
  return !isOpen
}
