/** Parses JSON that another device has written. Returns undefined if it isn't an object. */
export function readJson<T extends object>(text: string | undefined): Partial<T> | undefined {
  try {
    const value: unknown = JSON.parse(text ?? "")
    return value && typeof value === "object" ? (value as Partial<T>) : undefined
  } catch {
    return undefined
  }
}
