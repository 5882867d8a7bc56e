/** Tells the player why something can't be: a row of `ErrorInfo`, or else what the server has written. */
export function showError(code: number, words = ""): void {
  const text = (code > 0 && configErrorInfo.getDataByKey(code)?.info) || words
  if (text) ISN("MessageView").showFlyTip(text)
}
