/** Defines a property whose value `make` creates on the first read. Undefined isn't kept: the next read tries again. */
export function lazy(target: object, key: string, make: () => unknown): void {
  const flags = { configurable: true, enumerable: true }
  Object.defineProperty(target, key, {
    ...flags,
    get() {
      const value = make()
      if (value !== undefined) Object.defineProperty(target, key, { ...flags, value, writable: true })
      return value
    },
  })
}
