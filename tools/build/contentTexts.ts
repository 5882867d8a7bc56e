/** A text in the languages it was written in. A plain one reads the same in all of them: "%s/%s". */
export type Text = string | { readonly en: string; readonly de: string; readonly [code: string]: string }

/** Languages by the end of their table's name. */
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

/** Ids made here begin after all those that somebody gave. */
const FIRST = 1_000_000_000

/** Texts that the program asks for under numbers of its own. Like those of the screens they come with it. */
export function isOwnText(id: number): boolean {
  return id >= 910_000_000 && id < 911_000_000
}

/**
 * Texts by id. One without an id gets its own. Where it follows from the text it stays the same in every build, so that
 * screens need not change when texts do. Ids that are counted take less room in the pack.
 */
export class Texts {
  constructor(private readonly ids: "fromText" | "counted") {}

  readonly #texts = new Map<number, Text>()
  readonly #ids = new Map<string, number>()

  get known(): Iterable<number> {
    return this.#texts.keys()
  }

  /** Texts that were given in English alone. */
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

  /** The rows of every language's table: what it lacks is read in English. `german` knows the German of texts that were given in English alone. */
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

/** What keeps something from being a text, or nothing. */
export function faultOfText(value: unknown): string | undefined {
  if (typeof value === "string") return undefined
  const { en, de } = (value ?? {}) as Record<string, unknown>
  return typeof en === "string" && typeof de === "string" ? undefined : `is no text in English and German`
}

function hash(text: string): number {
  let value = 0x811c9dc5
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 0x01000193) >>> 0
  return value
}
