/** Shows the reason for a refusal: the text of `code` in the table `ErrorInfo`, or else the server's own text. */
export function showError(code: number, serverText = ""): void {
  const text = (code > 0 && configErrorInfo.getDataByKey(code)?.info) || serverText
  if (text) ISN("MessageView").showFlyTip(text)
}
