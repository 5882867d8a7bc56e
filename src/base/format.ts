import { decimal } from "./numbers"

/**
 * Fills the places of a template: the numbered ones if it has "##1", else "%s" and "%d" in order. A place without a value
 * stays, a value without a place is left out.
 */
export function format(template: string, ...values: unknown[]): string {
  if (template.includes("##1")) return formatNumbered(template, values)
  let next = 0
  return template.replace(/%[sd]/g, place => (next < values.length ? formatValue(values[next++]) : place))
}

/** Fills the numbered places "##1", "##2" … of a template, each once. */
export function formatNumbered(template: string, values: readonly unknown[]): string {
  return values.reduce<string>((text, value, i) => text.replace(`##${i + 1}`, () => formatValue(value)), template)
}

/** What a template is filled with: numbers as the player's language writes them. */
export function formatValue(value: unknown): string {
  return typeof value === "number" ? decimal(value) : String(value)
}
