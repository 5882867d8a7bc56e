import { decimal } from "./numbers"

/** Fills the "%s" and "%d" places of a template in order. A place without a value stays, a value without a place goes. */
export function format(template: string, ...values: unknown[]): string {
  let next = 0
  return template.replace(/%[sd]/g, place => (next < values.length ? written(values[next++]) : place))
}

/** What a template is filled with: numbers as the player's language writes them. */
export function written(value: unknown): string {
  return typeof value === "number" ? decimal(value) : String(value)
}
