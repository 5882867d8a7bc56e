import { printLogErr } from "../base/log"

/** The record in a text from outside, or null when there is none: a portal's page, half an answer. */
export function readRecord<T extends object>(text: string | undefined): Partial<T> | null {
  if (!text) return null
  try {
    const value: unknown = JSON.parse(text)
    return typeof value === "object" && !Array.isArray(value) ? value : null
  } catch (error) {
    printLogErr(`${error}`)
    return null
  }
}
