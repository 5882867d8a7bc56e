/** Freezes an object and all objects that it contains. */
export function deepFreeze<T>(value: T): T {
  if (typeof value === "object" && value && !Object.isFrozen(value)) {
    Object.freeze(value)
    Object.values(value).forEach(deepFreeze)
  }
  return value
}
