import { GlobalDefine } from "../base/GlobalDefine"
import { onException } from "../base/log"

declare global {
  /** The last exceptions, oldest first, for the developer's log view. */
  var printLogListInfo: string[]
}

const KEPT = 50
const EXCEPTION = 6001

/** Sends exceptions to the report endpoint, once the login control is there, and keeps the last ones. */
export function collectExceptions(): void {
  _G("printLogListInfo", [])
  onException((text, tag) => {
    globalThis.loginControl?.apmlog(EXCEPTION, `ver: ${GlobalDefine.VERSION} ${tag} ${text}`)
    if (!GlobalDefine.VERSION.startsWith("9")) return
    if (printLogListInfo.length >= KEPT) printLogListInfo.shift()
    printLogListInfo.push(`${tag} \n ${text}`)
  })
}
