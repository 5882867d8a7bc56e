import type { Texts } from "../../../../build/generated/texts"
import type { ChapterType } from "../../../battle/enums"

/** The rules of something, to be read and put away. */
export function showRules(text: Texts, title?: Texts): void {
  show(GetLanguage(text), title ? GetLanguage(title) : "")
}

/** What a kind of fight is about. */
export function showModeRules(type: ChapterType): void {
  const { name = "", desc = "" } = configChapter_type.getDataByKey(type) ?? {}
  show(desc, name)
}

function show(tip: string, title: string): void {
  // Operators may leave rules empty.
  if (tip) ISN("MessageView").showBoxTip({ tip, title, btnCnt: 1, horizontalAlign: "left" })
}
