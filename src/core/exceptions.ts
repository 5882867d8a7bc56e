import { GlobalDefine } from "../base/GlobalDefine"
import { onException } from "../base/log"

declare global {
  /** The last exceptions, oldest first, for the developer's log view. */
  var printLogListInfo: string[]
}

const MAX_ENTRIES = 50
/** The report code of exceptions. */
export const EXCEPTION = 6001

/** Reports each exception, once `loginControl` exists, and stores the last ones in `printLogListInfo`. */
export function collectExceptions(): void {
  _G("printLogListInfo", [])
  onException((text, tag) => {
    globalThis.loginControl?.apmlog(EXCEPTION, `ver: ${GlobalDefine.VERSION} ${tag} ${text}`)
    if (!GlobalDefine.VERSION.startsWith("9")) return
    if (printLogListInfo.length >= MAX_ENTRIES) printLogListInfo.shift()
    printLogListInfo.push(`${tag} \n ${text}`)
  })
}
