import { countLetters } from "../../base/countLetters"
import { format, formatNumbered } from "../../base/format"
import { getRootDomain } from "../../base/getRootDomain"
import { decimal } from "../../base/numbers"
import { ArgumentKind } from "../../config/contract/text"
import { TimeUtil } from "./TimeUtil"

/** A text from the server: the id of a template and its arguments. If the id is 0, an argument is the whole text. */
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
  /** Converts the seconds of a remaining time to the displayed value. */
  leftTimeCallback?: (seconds: number) => unknown
  /** Escapes names for a rich text. */
  isRich?: boolean
}

const MONEY_SUFFIXES = ["", "K", "M", "G", "T", "P", "E", "Z", "Y", "B", "N", "D"]

/** Formats numbers and templates, and measures texts. */
export const StringUtil = {
  /** Shortens numbers from 100,000 on: "123.5K", "100.0M", "123.5B". On mirrored screens the letter comes first. */
  GetNumString(value: number, lowerCase = false, decimals = 1): string {
    const [size, letter] = value >= 1e11 ? [1e9, "B"] : value >= 1e8 ? [1e6, "M"] : value >= 1e5 ? [1e3, "K"] : [1, ""]
    if (!letter) return decimal(value)
    const number = decimal((value / size).toFixed(decimals))
    const suffix = lowerCase ? letter.toLowerCase() : letter
    return uiMirror ? suffix + number : number + suffix
  },

  /** Shortens numbers from 10,000 on and rounds them down: "9999", "10K", "12M". */
  formatMoney(value: number): string {
    for (const suffix of MONEY_SUFFIXES) {
      if (value < 10000) return Math.floor(value) + suffix
      value /= 1000
    }
    return `${Math.floor(value)}U`
  },

  /** Replaces the first "##1", "##2" … of a template with the values. */
  formatStr(template = "", ...values: unknown[]): string {
    return formatNumbered(String(template), values)
  },

  /** Fills a template with the arguments of a text from the server, then with `extra`. */
  format_p_lang_info(template: string, info: LangInfo, extra: readonly unknown[] = [], options?: LangOptions): string {
    const name = info.id === 0 && info.arg_list.find(argument => argument.k === ArgumentKind.Name)
    return name ? (name.name ?? "") : format(template, ...valuesOf(info, options), ...extra)
  },

  /** Returns a text from the server. */
  GetFullStringByP_lang_info(info: LangInfo, extra: readonly unknown[] = [], options?: LangOptions): string {
    const whole = info.id === 0 && info.arg_list.find(({ k, v }) => k === ArgumentKind.Name || (k === 1 && Number(v)))
    if (whole) return whole.k === ArgumentKind.Name ? (whole.name ?? "") : GetLanguage(Number(whole.v))
    return format(GetLanguage(info.id).replaceAll("~s", "%s"), ...valuesOf(info, options), ...extra)
  },

  /** Returns a realm's label, such as "[s12]", or "" for id 0. */
  GetServNameById(id?: number): string {
    return id ? `[s${id}]` : ""
  },

  isEmpty(text: string | null | undefined): boolean {
    return !text
  },

  /** Returns half the width of a text, rounded up. Latin characters have the width 1, all others 2. */
  getStringLength(text: string): number {
    let width = 0
    for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) > 0xff ? 2 : 1
    return Math.ceil(width / 2)
  },

  /** Returns the length that limits of names and messages refer to. */
  getStrLength: countLetters,

  /** Escapes a text for use in a rich text. */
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

  /** Whether the part of a text from index `from` on ends with the suffix. */
  endsWith(text: string, suffix: string, from = 0): boolean {
    return text.slice(from).endsWith(suffix)
  },

  isDWORD(text: string): boolean {
    return /[^\0-\xff]/.test(text)
  },

  /** Adds the time to an address, to bypass caches. */
  GetURLWithTime(url: string): string {
    return url ? `${url}?${TimeUtil.getLocalTime()}` : url
  },

  getRootDomain,

  /** Returns the last two digits of a whole number, such as "07" for 7. */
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
