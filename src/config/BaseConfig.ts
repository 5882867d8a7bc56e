import { deepFreeze } from "../base/deepFreeze"
import type { Column, Columns, TableDeclaration } from "./columns"
import { type Cells, readRows } from "./pack"
import { type RowClass, rowClass } from "./rowClass"

type Rows<R> = readonly R[]
/** Rows by the text form of a column's value. */
type Index<R> = Readonly<Record<string | number, Rows<R>>>

/**
 * One table: its rows in stored order, and the look-ups that every feature uses. All it hands out is shared: whoever
 * sorts or filters copies first. `K` names the columns that rows can be looked up by.
 */
export class BaseConfig<R extends object = Record<string, unknown>, K extends keyof R = keyof R> {
  readonly mainKey: K
  /** Each key and where its column stands in a stored row. */
  readonly keys: ReadonlyMap<K, number>
  readonly clazz: RowClass<R>
  isLoad = false
  #datas?: Rows<R>
  #mapBykey?: Readonly<Record<K, Index<R>>>

  constructor(
    readonly name: string,
    readonly declaration: TableDeclaration<Columns & { [Name in keyof R]: Column<R[Name]> }, K>,
  ) {
    const { mainKey, columns, keys } = declaration
    const names = Object.keys(columns)
    this.mainKey = mainKey
    this.keys = new Map(keys.map(key => [key, names.indexOf(String(key))]))
    this.clazz = rowClass(columns)
  }

  get datas(): Rows<R> | undefined {
    return this.#datas
  }

  /** The rows by each key and its value. */
  get mapBykey(): Readonly<Record<K, Index<R>>> | undefined {
    return this.#mapBykey
  }

  /** Takes what a JSON file of a table holds. The first element is no row. */
  loadData(file: readonly Cells[]): void {
    if (this.isLoad) return
    this.load(file.slice(1))
    // The index reaches every row.
    deepFreeze(this.mapBykey)
  }

  /** Takes an entry of the packed table file. */
  loadBufferData(data: Uint8Array<ArrayBuffer>): void {
    if (!this.isLoad) this.load(readRows(data))
  }

  protected load(cells: readonly Cells[]): void {
    this.isLoad = true
    const datas = cells.map(row => new this.clazz(row))
    const mapBykey: Record<K, Index<R>> = Object.create(null)
    for (const [key, column] of this.keys) mapBykey[key] = index(datas, cells, column)
    this.#datas = Object.freeze(datas)
    this.#mapBykey = mapBykey
  }

  /** One stored part. A table stored whole is its only one. */
  part(_part: number): BaseConfig<R, K> {
    return this
  }

  /** Every row in stored order. */
  getDatas(): Rows<R> | undefined {
    return this.datas
  }

  /** The first row with this main key. */
  getDataByKey(value: string | number): R | undefined {
    return this.mapBykey?.[this.mainKey][value]?.[0]
  }

  /** Every row with this main key. */
  getDataListByKey(value: string | number): Rows<R> | undefined {
    return this.mapBykey?.[this.mainKey][value]
  }

  /** The rows by main key: whole numbers first, rising, then other keys in stored order. */
  getDataListByMainKey(): Index<R> | undefined {
    return this.datas?.length ? this.mapBykey?.[this.mainKey] : undefined
  }

  /**
   * The first row that matches every pair. The first pair goes through an index, where 5 and "5" are the same; the
   * others may name any column and match strictly.
   */
  getDataByKeys<A extends keyof R, B extends keyof R>(
    key1: K,
    value1: string | number,
    key2?: A | "",
    value2?: R[A],
    key3?: B | "",
    value3?: R[B],
  ): R | undefined {
    const rows = this.mapBykey?.[key1]?.[value1]
    if (!rows || (!key2 && !key3)) return rows?.[0]
    return rows.find(row => (!key2 || row[key2] === value2) && (!key3 || row[key3] === value3))
  }

  /** Every row that matches, in stored order. With one pair absent when there is none, with more an empty list. */
  getDataByList<A extends keyof R, B extends keyof R>(
    key1: K,
    value1: string | number,
    key2?: A | "",
    value2?: R[A],
    key3?: B | "",
    value3?: R[B],
  ): Rows<R> | undefined {
    const rows = this.mapBykey?.[key1]?.[value1]
    if (!rows || (!key2 && !key3)) return rows
    return rows.filter(row => (!key2 || row[key2] === value2) && (!key3 || row[key3] === value3))
  }
}

function index<R>(datas: Rows<R>, cells: readonly Cells[], column: number): Index<R> {
  const lists: Record<string, R[]> = Object.create(null)
  for (let i = 0; i < datas.length; i++) {
    const value = String(cells[i]![column])
    const list = lists[value]
    if (list) list.push(datas[i]!)
    else lists[value] = [datas[i]!]
  }
  return lists
}
