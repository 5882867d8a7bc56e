import { ErrorId } from "../../config/contract/errors"

/**
 * Shows the reason for a refusal: the text of `code` in the table `ErrorInfo`, or else the server's own text. For unknown
 * codes without a text, it shows a general message with the code. 0: nothing was refused.
 */
export function showError(code: number, serverText = ""): void {
  const row = code > 0 ? configErrorInfo.getDataByKey(code) : undefined
  const general = code > 0 && !row ? `${configErrorInfo.getDataByKey(ErrorId.NotNow)?.info ?? ""} (${code})` : ""
  const text = row?.info || serverText || general
  if (text) ISN("MessageView").showFlyTip(text)
}
