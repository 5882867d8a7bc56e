/** A property that is made when it is first read and stays. As long as there is nothing to make, every read tries. */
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
