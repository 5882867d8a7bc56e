import { printLogErr } from "../base/log"

/** Parses a JSON object from an external service. Returns null if the text is anything else, such as an error page. */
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
