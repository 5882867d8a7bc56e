import type { ChapterType } from "../../../battle/enums"

/** What a kind of fight is about. */
export function showRules(type: ChapterType): void {
  const { name, desc } = configChapter_type.getDataByKey(type) ?? {}
  ISN("MessageView").showBoxTip({ title: name, tip: desc, btnCnt: 1, horizontalAlign: "left" })
}
