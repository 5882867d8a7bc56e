import type { Texts } from "../../../../build/generated/texts"
import type { ChapterType } from "../../../battle/enums"

/** Shows rules in a notice. Help buttons call it. */
export function showRules(text: Texts, title?: Texts): void {
  show(GetLanguage(text), title ? GetLanguage(title) : "")
}

/** Shows the rules of a fight mode. */
export function showModeRules(type: ChapterType): void {
  const { name = "", desc = "" } = configChapter_type.getDataByKey(type) ?? {}
  show(desc, name)
}

function show(tip: string, title: string): void {
  // Operators may leave rules empty.
  if (tip) ISN("MessageView").showBoxTip({ tip, title, btnCnt: 1, horizontalAlign: "left" })
}
