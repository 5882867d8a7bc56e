/** How languages write decimals and shares, where it isn't "12.5%". */
const styles: Readonly<Record<string, { mark: string; percent: string }>> = { de: { mark: ",", percent: " %" } }
const plain = { mark: ".", percent: "%" }

let style = plain

/** From here on numbers are written as that language does. */
export function writeNumbersIn(language: string): void {
  style = styles[language] ?? plain
}

/** A number, or its digits, as players read it. */
export function decimal(value: number | string): string {
  const digits = String(value)
  return style === plain ? digits : digits.replace(".", style.mark)
}

/** A percentage as players read it. */
export function percent(value: number | string): string {
  return decimal(value) + style.percent
}
