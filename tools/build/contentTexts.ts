import type { Translations } from "./translations"

/** A text by language. Other languages than English and German are usually in `content/translations`. */
export type TranslatedText = { readonly en: string; readonly de: string; readonly [code: string]: string }

/** A plain string such as "%s/%s" is used for every language. */
export type Text = string | TranslatedText

/** Languages by the suffix of their table's name. */
const LANGUAGES = {
  "": "zh",
  _en: "en",
  _de: "de",
  _es: "es",
  _fr: "fr",
  _it: "it",
  _pt: "pt",
  _ru: "ru",
  _tr: "tr",
  _ar: "ar",
}

/** The codes of the languages whose texts are in `content/translations`. */
export const furtherLanguages: readonly string[] = Object.values(LANGUAGES).filter(code => !/^(en|de)$/.test(code))

type TextRow = {
  readonly id: number
  readonly text: string
}

/** The first generated id. Ids written in the content are lower. */
const FIRST = 1_000_000_000

/**
 * Whether a text belongs to the program, like those of the screens, and not to the tables that an operator replaces.
 */
export function isOwnText(id: number): boolean {
  return id >= 910_000_000 && id < 911_000_000
}

/**
 * Texts by id. Generates ids for texts without one. With `fromText` the id is a hash of the text: it stays the same in
 * every build, so that other texts can change without changing the screens. With `counted` ids are consecutive, which
 * makes the pack smaller.
 */
export class Texts {
  constructor(private readonly ids: "fromText" | "counted") {}

  readonly #texts = new Map<number, Text>()
  readonly #ids = new Map<string, number>()

  get known(): Iterable<number> {
    return this.#texts.keys()
  }

  /** Texts that were registered in English only. */
  get english(): Iterable<string> {
    return this.#ids.keys()
  }

  has(id: number): boolean {
    return this.#texts.has(id)
  }

  set(id: number, text: Text): void {
    this.#texts.set(id, text)
  }

  idOf(text: Text): number {
    const key = typeof text === "string" ? text : JSON.stringify(text)
    let id = this.#ids.get(key)
    if (id === undefined) {
      id = FIRST + (this.ids === "counted" ? this.#ids.size : hash(key) % FIRST)
      while (this.#texts.has(id)) id++
      this.#ids.set(key, id)
      this.#texts.set(id, text)
    }
    return id
  }

  /**
   * Returns the texts by id, without those that are the same in every language. `german` has the translations of texts
   * that were registered in English only.
   */
  translatable(german?: ReadonlyMap<string, string>): Map<number, TranslatedText> {
    return new Map(
      [...this.#texts].flatMap(([id, text]) => {
        if (typeof text !== "string") return [[id, text]]
        const de = german?.get(text)
        return de === undefined ? [] : [[id, { en: text, de }]]
      }),
    )
  }

  /** Returns the rows of each language's table. Missing texts fall back to English in the game. */
  tables(
    name: string,
    translations: ReadonlyMap<string, Translations>,
    german?: ReadonlyMap<string, string>,
  ): Map<string, TextRow[]> {
    const sorted = [...this.#texts].sort(([a], [b]) => a - b)
    const translatable = this.translatable(german)
    const read = (id: number, text: Text, code: string) => {
      const translated = translatable.get(id)
      if (translated) return translated[code] ?? translations.get(code)?.find(translated)
      return code === "en" ? String(text) : undefined
    }
    return new Map(
      Object.entries(LANGUAGES).map(([end, code]) => [
        name + end,
        sorted.flatMap(([id, text]) => {
          const own = read(id, text, code)
          return own === undefined ? [] : { id, text: own }
        }),
      ]),
    )
  }
}

/** Returns the reason why a value is not a valid text, or undefined if it is. */
export function faultOfText(value: unknown): string | undefined {
  if (typeof value === "string") return undefined
  const { key, en, ...others } = (value ?? {}) as Record<string, unknown>
  if (typeof en !== "string" || typeof others.de !== "string") return "is not a text in English and German"
  for (const [code, text] of Object.entries(others)) {
    const fault = faultOfTranslation(en, String(text), code)
    if (fault) return fault
  }
  return undefined
}

/** Returns the reason why a translation doesn't match the English text, or undefined if it does. */
export function faultOfTranslation(english: string, text: string, code: string): string | undefined {
  const differ = (what: string) => `has different ${what} in English and ${languageName(code)}`
  const [placeholders, own] = [english, text].map(text => valuesIn(text, /##\d+|%[sd]/g)) as [string[], string[]]
  // "##2 ##1" fills the placeholders of "%s %s" in another order. Some screens replace a single "%s" only.
  const numbered = placeholders.map((placeholder, i) => (placeholder.startsWith("%") ? `##${i + 1}` : placeholder))
  if (`${own}` !== `${placeholders}` && (own.length < 2 || `${own}` !== `${numbered}`)) return differ("placeholders")
  const [markup, ownMarkup] = [english, text].map(text => valuesIn(text.replace(/##\d+/g, "%s"), /<[^<>]+>/g))
  if (`${markup}` !== `${ownMarkup}`) return differ("markup")
  const numbers = /(?<!##)\d+([.,]\d+)*/g
  const [values, ownValues] = [english, text].map(text => valuesIn(text, numbers)) as [string[], string[]]
  // One language may write a number as a word ("once", "1-mal") or a date in another form.
  if (values.length !== ownValues.length || `${values}` === `${ownValues}`) return undefined
  const found = [english, text].map(text => text.match(numbers)!.join(" "))
  return `has different numbers: ${found[0]} in English, ${found[1]} in ${languageName(code)}`
}

/** Returns the English name of a language, such as "French" for "fr". */
export function languageName(code: string): string {
  return new Intl.DisplayNames("en", { type: "language" }).of(code)!
}

/** Returns the matches in a text, sorted and without decimal signs, which differ by language. */
function valuesIn(text: string, pattern: RegExp): string[] {
  return (text.match(pattern) ?? []).map(value => value.replace(/[.,]/g, "")).sort()
}

function hash(text: string): number {
  let value = 0x811c9dc5
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 0x01000193) >>> 0
  return value
}
