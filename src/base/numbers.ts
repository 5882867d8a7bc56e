const plain = { mark: ".", percent: "%" }
const comma = { mark: ",", percent: "%" }
const spaced = { mark: ",", percent: " %" }
/** Number formats of languages that don't write "12.5%". */
const styles: Readonly<Record<string, typeof plain>> = {
  de: spaced,
  es: spaced,
  fr: spaced,
  it: comma,
  pt: comma,
  ru: spaced,
  tr: comma,
}

let style = plain

/** Sets the language for `decimal` and `percent`. */
export function writeNumbersIn(language: string): void {
  style = styles[language] ?? plain
}

/** Formats a number for the current language. */
export function decimal(value: number | string): string {
  return String(value).replace(".", style.mark)
}

/** Formats a percentage for the current language. */
export function percent(value: number | string): string {
  return decimal(value) + style.percent
}
