/** Reads what another device has written; nothing where that isn't what it should be. */
export function readJson<T extends object>(text: string | undefined): Partial<T> | undefined {
  try {
    const value: unknown = JSON.parse(text ?? "")
    return value && typeof value === "object" ? (value as Partial<T>) : undefined
  } catch {
    return undefined
  }
}
