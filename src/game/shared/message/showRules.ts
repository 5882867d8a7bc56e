/** The rules of something, to be read and put away. */
export function showRules(text: number, title?: number): void {
  ISN("MessageView").showBoxTip({
    tip: GetLanguage(text),
    title: title ? GetLanguage(title) : "",
    btnCnt: 1,
    horizontalAlign: "left",
  })
}
