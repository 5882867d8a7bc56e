import { deepFreeze } from "../../base/deepFreeze"

type Record_ = Record<string, unknown>

function isCollection(value: unknown): value is Record_ {
  return typeof value === "object" && value !== null
}

/** Small work on plain records and lists. */
export const ObjectUtil = {
  /** Nothing, an empty list or record, or anything without keys of its own, numbers included. */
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

  /** A deep copy as plain records and lists. */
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

  /** In place. */
  shuffle<T>(list: T[]): T[] {
    for (let left = list.length; left > 0; left--) swap(list, Math.floor(Math.random() * left), left - 1)
    return list
  },

  /** A shuffled copy. */
  confound<T>(list: readonly T[]): T[] {
    return ObjectUtil.shuffle([...list])
  },

  /** In place; two neighbours are swapped when the test answers true, equals keep their order. */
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

  /** What the first list has and the second has not. */
  difference<T>(a: readonly T[], b: readonly T[]): T[] {
    return Array.isArray(a) && Array.isArray(b) ? a.filter(item => !b.includes(item)) : []
  },

  objectToArray<T>(record: Record<string, T> | null | undefined): T[] {
    return record ? Object.values(record) : []
  },

  /** The items by one of their fields; those without a value there are left out. */
  arrayToObject<T extends object>(list: readonly T[], field: keyof T): Record<string, T> {
    const record: Record<string, T> = {}
    for (const item of list) if (item[field]) record[String(item[field])] = item
    return record
  },

  getMin(list: readonly unknown[]): number {
    return Array.isArray(list) && list.length ? Math.min(...list.map(Number)) : 0
  },

  /** Removes an item; the last one takes its place. */
  fastRemoveAt(list: unknown[], index: number): void {
    if (index < 0 || index >= list.length) return
    list[index] = list[list.length - 1]
    list.length--
  },

  /** A store in which every text is free as a key. */
  createMap<T>(): Record<string, T> {
    return Object.create(null)
  },

  /** A hidden mark by which others tell a class. */
  setClassName(target: object, name: string): void {
    Object.defineProperty(target, "__cls__", { value: name })
  },
}

function swap<T>(list: T[], i: number, j: number): void {
  const item = list[i]!
  list[i] = list[j]!
  list[j] = item
}
