/** Checks types and compares values. */
export const ValidationUtil = {
  isObject(value: unknown): value is object {
    return (typeof value === "object" && value !== null) || typeof value === "function"
  },

  isNumber(value: unknown): value is number {
    return typeof value === "number"
  },

  isString(value: unknown): value is string {
    return typeof value === "string"
  },

  isNaN(value: unknown): boolean {
    return Number.isNaN(value)
  },

  isLength(value: unknown): boolean {
    return Number.isSafeInteger(value) && (value as number) >= 0
  },

  isArrayLike(value: unknown): boolean {
    return value !== null && value !== undefined && ValidationUtil.isLength((value as ArrayLike<unknown>).length)
  },

  eq(a: unknown, b: unknown): boolean {
    return a === b || (Number.isNaN(a) && Number.isNaN(b))
  },

  isEqual(a: unknown, b: unknown): boolean {
    if (typeof a !== "object" || typeof b !== "object" || !a || !b) return a === b
    const keys = Object.keys(a)
    if (keys.length !== Object.keys(b).length) return false
    return keys.every(key => ValidationUtil.isEqual(a[key as keyof typeof a], b[key as keyof typeof b]))
  },

  /** Whether a number or a text of digits is a valid index of a list. */
  isIndex(value: unknown, length = 0): boolean {
    const isWhole = typeof value === "number" ? Number.isInteger(value) : /^(0|[1-9]\d*)$/.test(String(value))
    return isWhole && Number(value) >= 0 && Number(value) < length
  },

  /** Whether `value` is the item of `record` at `index`, as in the arguments of a `forEach` callback. */
  isIterateeCall(value: unknown, index: unknown, record: unknown): boolean {
    if (typeof record !== "object" || !record) return false
    const isOwn =
      typeof index === "number"
        ? ValidationUtil.isArrayLike(record) && ValidationUtil.isIndex(index, (record as ArrayLike<unknown>).length)
        : typeof index === "string" && index in record
    return isOwn && ValidationUtil.eq(record[index as keyof typeof record], value)
  },
}
