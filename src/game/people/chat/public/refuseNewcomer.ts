import type { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { tip } from "../../../../ui/text/tip"

/** Below the level that the chat asks for, tells the player about it with this text and returns true. */
export function refuseNewcomer(text: Texts): boolean {
  const isOpen = ISN("ChatDataCache").IsOpenInput()
  if (!isOpen) tip(text, ConfigGlobal.chat_level)
  return !isOpen
}
