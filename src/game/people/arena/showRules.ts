/** The rules of something, to be read and put away. */
export function showRules(text: number, title: number): void {
  const options = { btnCnt: 1, horizontalAlign: "left" } as const
  ISN("MessageView").showBoxTip({ ...options, tip: GetLanguage(text), title: GetLanguage(title) })
}
