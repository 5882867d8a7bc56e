import { event } from "../../../base/event"
import { printLogErr, printLogWarn } from "../../../base/log"
import { assets } from "../../../engine/assets/assets"
import { HttpClient, HttpCode } from "../../../engine/HttpClient"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"

declare global {
  interface Singletons {
    NoticeCotrol: NoticeCotrol
  }
}

export interface Notice {
  readonly title: string
  readonly text: string
}

/** Emitted on `normalEvent` when the announcements have been loaded. */
export const NOTICE_UPDATE = event("NOTICE_UPDATE")

/** Loads the announcements from the CDN after each login. Each language has its own file. */
export class NoticeCotrol {
  notices: readonly Notice[] = []

  constructor() {
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.#fetch, this)
  }

  clear(): void {
    normalEvent.off(LoginEventDefine.LOGIN_SUCCESS, this.#fetch, this)
  }

  #fetch(): void {
    const language = configTrans_language.getDataByKey(GameLoadingView.instance.curlaguage)?.language_t ?? "en"
    const onAnswer = (code: number, text = "") => {
      if (code !== HttpCode.Ok) printLogWarn(`no announcements in ${language}`)
      this.notices = code === HttpCode.Ok ? read(text) : []
      normalEvent.emit(NOTICE_UPDATE)
    }
    HttpClient.get(`${assets.remoteAddress}notice_${language}.txt`, onAnswer, 3, true)
  }
}

/** Parses the announcements, and skips entries without title or text. */
function read(text: string): Notice[] {
  try {
    const list: unknown = JSON.parse(text)
    return Array.isArray(list) ? list.filter(isNotice) : []
  } catch {
    printLogErr("invalid announcements")
    return []
  }
}

function isNotice(value: unknown): value is Notice {
  const { title, text } = (value ?? {}) as Record<string, unknown>
  return typeof title === "string" && typeof text === "string"
}
