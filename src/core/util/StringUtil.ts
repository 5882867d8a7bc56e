import { countLetters } from "../../base/countLetters"
import { format, formatNumbered } from "../../base/format"
import { getRootDomain } from "../../base/getRootDomain"
import { decimal } from "../../base/numbers"
import { ArgumentKind } from "../../config/contract/text"
import { TimeUtil } from "./TimeUtil"

/** A text that the server puts together: the id of a template and what fills it. With id 0 there is no template. */
export interface LangInfo {
  id: number
  arg_list: readonly LangArgument[]
}

interface LangArgument {
  k: number
  v: number | string
  name?: string
}

interface LangOptions {
  /** Turns seconds left into what the text shows. */
  leftTimeCallback?: (seconds: number) => unknown
  /** Names go into a rich text, where their signs must stay signs. */
  isRich?: boolean
}

const MONEY_SUFFIXES = ["", "K", "M", "G", "T", "P", "E", "Z", "Y", "B", "N", "D"]

/** Numbers as players read them, templates, and how much room a text takes. */
export const StringUtil = {
  /** "123.5K", "100.0M", "123.5B"; below 100,000 the plain number. Mirrored, the letter comes first. */
  GetNumString(value: number, lowerCase = false, decimals = 1): string {
    const [size, letter] = value >= 1e11 ? [1e9, "B"] : value >= 1e8 ? [1e6, "M"] : value >= 1e5 ? [1e3, "K"] : [1, ""]
    if (!letter) return decimal(value)
    const number = decimal((value / size).toFixed(decimals))
    const suffix = lowerCase ? letter.toLowerCase() : letter
    return uiMirror ? suffix + number : number + suffix
  },

  /** "9999", "10K", "12M". */
  formatMoney(value: number): string {
    for (const suffix of MONEY_SUFFIXES) {
      if (value < 10000) return Math.floor(value) + suffix
      value /= 1000
    }
    return `${Math.floor(value)}U`
  },

  /** Fills the numbered places "##1", "##2" … of a template, each once. */
  formatStr(template = "", ...values: unknown[]): string {
    return formatNumbered(String(template), values)
  },

  /** Fills a template of the caller's with what the server sent. */
  format_p_lang_info(template: string, info: LangInfo, extra: readonly unknown[] = [], options?: LangOptions): string {
    const name = info.id === 0 && info.arg_list.find(argument => argument.k === ArgumentKind.Name)
    return name ? (name.name ?? "") : format(template, ...valuesOf(info, options), ...extra)
  },

  GetFullStringByP_lang_info(info: LangInfo, extra: readonly unknown[] = [], options?: LangOptions): string {
    const whole = info.id === 0 && info.arg_list.find(({ k, v }) => k === ArgumentKind.Name || (k === 1 && Number(v)))
    if (whole) return whole.k === ArgumentKind.Name ? (whole.name ?? "") : GetLanguage(Number(whole.v))
    return format(GetLanguage(info.id).replaceAll("~s", "%s"), ...valuesOf(info, options), ...extra)
  },

  /** "[s12]", or nothing for no server. */
  GetServNameById(id?: number): string {
    return id ? `[s${id}]` : ""
  },

  isEmpty(text: string | null | undefined): boolean {
    return !text
  },

  /** Half the text's width, rounded up, where letters beyond Latin are twice as wide. */
  getStringLength(text: string): number {
    let width = 0
    for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) > 0xff ? 2 : 1
    return Math.ceil(width / 2)
  },

  /** What limits of names and messages count. */
  getStrLength: countLetters,

  /** The same text for a rich text: what looks like a tag is shown as it is. */
  asRichText(text: string): string {
    return text.replaceAll("&", "&amp;").replaceAll("<", "&lt;")
  },

  trim(text: string): string {
    return text.trim()
  },

  split(text: string, separator: string, limit?: number): string[] {
    return text.split(separator, limit)
  },

  startsWith(text: string, prefix: string, from?: number): boolean {
    return text.startsWith(prefix, from)
  },

  /** Whether the text ends like this, read from that place on. */
  endsWith(text: string, suffix: string, from = 0): boolean {
    return text.slice(from).endsWith(suffix)
  },

  isDWORD(text: string): boolean {
    return /[^\0-\xff]/.test(text)
  },

  /** An address that no cache knows. */
  GetURLWithTime(url: string): string {
    return url ? `${url}?${TimeUtil.getLocalTime()}` : url
  },

  getRootDomain,

  /** The last two characters of the number behind a zero. */
  formatTwoDigits(value: number): string {
    return `0${value}`.slice(-2)
  },
}

function valuesOf({ arg_list }: LangInfo, options: LangOptions = {}): unknown[] {
  const { leftTimeCallback = seconds => seconds, isRich } = options
  const values: unknown[] = []
  for (const { k, v, name } of arg_list) {
    if (k === ArgumentKind.Plain || k === ArgumentKind.Number) values.push(v)
    else if (k === ArgumentKind.Text) values.push(GetLanguage(Number(v)))
    else if (k === ArgumentKind.Goods) values.push(configGoods.getDataByKey(Number(v))?.name ?? "")
    else if (k === ArgumentKind.Name) values.push(isRich ? StringUtil.asRichText(name ?? "") : (name ?? ""))
    else if (k === ArgumentKind.Time) values.push(TimeUtil.formatTimestampToMonthTime(Number(v)))
    else if (k === ArgumentKind.TimeLeft) values.push(leftTimeCallback(Number(v)))
  }
  return values
}
