import { deepFreeze } from "../../base/deepFreeze"

type Record_ = Record<string, unknown>

function isCollection(value: unknown): value is Record_ {
  return typeof value === "object" && value !== null
}

/** Functions for plain objects and arrays. */
export const ObjectUtil = {
  /** Whether a value has no keys. This is also true for undefined and for numbers. */
  isEmpty(value: unknown): boolean {
    for (const _ in value as object) return false
    return true
  },

  getPropertyCount(record: object): number {
    return Object.keys(record).length
  },

  getObjectLen(record: object): number {
    return ObjectUtil.getPropertyCount(record)
  },

  deepFreeze,

  /** Returns a deep copy of plain objects and arrays. */
  clone<T>(value: T): T {
    if (!isCollection(value)) return value
    if (Array.isArray(value)) return value.map(ObjectUtil.clone) as T
    const copy: Record_ = {}
    for (const key of Object.keys(value)) copy[key] = ObjectUtil.clone(value[key])
    return copy as T
  },

  copyArray<T>(list: readonly T[]): T[] {
    return [...list]
  },

  copyObject<T extends object>(record: T): T {
    return { ...record }
  },

  /** Shuffles an array in place and returns it. */
  shuffle<T>(list: T[]): T[] {
    for (let left = list.length; left > 0; left--) swap(list, Math.floor(Math.random() * left), left - 1)
    return list
  },

  /** Returns a shuffled copy. */
  confound<T>(list: readonly T[]): T[] {
    return ObjectUtil.shuffle([...list])
  },

  /** Sorts an array in place and returns it. Items for which `isAfter` returns false keep their order. */
  sort<T>(list: T[], isAfter: (a: T, b: T) => boolean): T[] {
    for (let end = list.length - 1; end > 0; end--)
      for (let i = 0; i < end; i++) if (isAfter(list[i]!, list[i + 1]!)) swap(list, i, i + 1)
    return list
  },

  flattening(list: readonly unknown[]): unknown[] {
    return list.flat(Number.POSITIVE_INFINITY)
  },

  combineArrays<A, B>(a: readonly A[], b: readonly B[]): (A | B)[] {
    return [...a, ...b]
  },

  getRandomValueInArray<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(Math.random() * list.length)]
  },

  /** Returns the items of `a` that `b` doesn't contain. */
  difference<T>(a: readonly T[], b: readonly T[]): T[] {
    return Array.isArray(a) && Array.isArray(b) ? a.filter(item => !b.includes(item)) : []
  },

  objectToArray<T>(record: Record<string, T> | null | undefined): T[] {
    return record ? Object.values(record) : []
  },

  /** Returns the items by the value of a field. Items whose value is 0, empty or missing are left out. */
  arrayToObject<T extends object>(list: readonly T[], field: keyof T): Record<string, T> {
    const record: Record<string, T> = {}
    for (const item of list) if (item[field]) record[String(item[field])] = item
    return record
  },

  getMin(list: readonly unknown[]): number {
    return Array.isArray(list) && list.length ? Math.min(...list.map(Number)) : 0
  },

  /** Removes an item by moving the last one to its index. */
  fastRemoveAt(list: unknown[], index: number): void {
    if (index < 0 || index >= list.length) return
    list[index] = list[list.length - 1]
    list.length--
  },

  /** Returns an object without inherited keys. */
  createMap<T>(): Record<string, T> {
    return Object.create(null)
  },

  /** Sets the hidden property `__cls__`. */
  setClassName(target: object, name: string): void {
    Object.defineProperty(target, "__cls__", { value: name })
  },
}

function swap<T>(list: T[], i: number, j: number): void {
  const item = list[i]!
  list[i] = list[j]!
  list[j] = item
}
