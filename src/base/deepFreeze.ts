/** Makes a value read-only with everything that can be reached from it. */
export function deepFreeze<T>(value: T): T {
  if (typeof value === "object" && value && !Object.isFrozen(value)) {
    Object.freeze(value)
    Object.values(value).forEach(deepFreeze)
  }
  return value
}
