import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { tip } from "../../../../ui/text/tip"

/** Whether the player may show something in the chat. Newcomers learn from which level on. */
export function mayShare(): boolean {
  const isOpen = ISN("ChatDataCache").IsOpenInput()
  if (!isOpen) tip(Texts.ShareFromLevel, ConfigGlobal.chat_level)
  return isOpen
}
