/** A text by language. A plain string such as "%s/%s" is used for every language. */
export type Text = string | { readonly en: string; readonly de: string; readonly [code: string]: string }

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
   * Returns the rows of each language's table. Missing texts fall back to English in the game. `german` has the
   * translations of texts that were registered in English only.
   */
  tables(name: string, german?: ReadonlyMap<string, string>): Map<string, TextRow[]> {
    const sorted = [...this.#texts].sort(([a], [b]) => a - b)
    const read = (text: Text, code: string) => {
      if (typeof text !== "string") return text[code]
      return code === "en" ? text : code === "de" ? german?.get(text) : undefined
    }
    return new Map(
      Object.entries(LANGUAGES).map(([end, code]) => [
        name + end,
        sorted.flatMap(([id, text]) => {
          const own = read(text, code)
          return own === undefined ? [] : { id, text: own }
        }),
      ]),
    )
  }
}

/** Returns the reason why a value is not a valid text, or undefined if it is. */
export function faultOfText(value: unknown): string | undefined {
  if (typeof value === "string") return undefined
  const { en, de } = (value ?? {}) as Record<string, unknown>
  if (typeof en !== "string" || typeof de !== "string") return "is not a text in English and German"
  if (`${valuesIn(en, /##\d+|%[sd]/g)}` !== `${valuesIn(de, /##\d+|%[sd]/g)}`)
    return "has different placeholders in English and German"
  const numbers = /\d+([.,]\d+)*/g
  const [english, german] = [en, de].map(text => valuesIn(text, numbers))
  // One language may write a number as a word ("once", "1-mal") or a date in another form.
  if (english!.length !== german!.length || `${english}` === `${german}`) return undefined
  return `has different numbers: ${en.match(numbers)!.join(" ")} in English, ${de.match(numbers)!.join(" ")} in German`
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
