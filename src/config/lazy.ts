/** Defines a property whose value is created on the first read. While `make` returns undefined, each read calls it again. */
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
