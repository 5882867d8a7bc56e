import { decimal } from "./numbers"

/**
 * Replaces the placeholders of a template: "##1", "##2" … if it contains "##1", else "%s" and "%d" in order.
 * Placeholders without a value stay, and values without a placeholder are ignored.
 */
export function format(template: string, ...values: unknown[]): string {
  if (template.includes("##1")) return formatNumbered(template, values)
  let next = 0
  return template.replace(/%[sd]/g, placeholder => (next < values.length ? formatValue(values[next++]) : placeholder))
}

/** Replaces the first "##1", "##2" … of a template. */
export function formatNumbered(template: string, values: readonly unknown[]): string {
  return values.reduce<string>((text, value, i) => text.replace(`##${i + 1}`, () => formatValue(value)), template)
}

/** Converts a value to text. Numbers are formatted for the current language. */
export function formatValue(value: unknown): string {
  return typeof value === "number" ? decimal(value) : String(value)
}
