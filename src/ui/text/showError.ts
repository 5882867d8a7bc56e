/** Row of `ErrorInfo`: not possible at the moment. */
const NOT_NOW = 172

/**
 * Shows the reason for a refusal: the text of `code` in the table `ErrorInfo`, or else the server's own text. An unknown
 * code without a text is shown itself. 0: nothing was refused.
 */
export function showError(code: number, serverText = ""): void {
  const infoOf = (id: number) => configErrorInfo.getDataByKey(id)?.info
  const info = code > 0 ? infoOf(code) : ""
  const text = info || serverText || (info === undefined && `${infoOf(NOT_NOW) ?? ""} (${code})`)
  if (text) ISN("MessageView").showFlyTip(text)
}
