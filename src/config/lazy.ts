/** Defines a property whose value `make` creates on the first read. Undefined isn't kept: the next read tries again. */
export function lazy(target: object, key: string, make: () => unknown): void {
  const place = { configurable: true, enumerable: true }
  Object.defineProperty(target, key, {
    ...place,
    get() {
      const value = make()
      if (value !== undefined) Object.defineProperty(target, key, { ...place, value, writable: true })
      return value
    },
  })
}
