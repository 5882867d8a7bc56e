import { deepFreeze } from "../base/deepFreeze"
import type { Column, Columns, TableDeclaration } from "./columns"
import { type Cells, readRows } from "./pack"
import { type RowClass, rowClass } from "./rowClass"

type Rows<R> = readonly R[]
/** Lists of rows by the value of a key column. Numbers and their text form are the same key. */
type Index<R> = Readonly<Record<string | number, Rows<R>>>

/**
 * A configuration table: its rows in stored order and the look-ups on them. Rows and lists are shared and read-only;
 * copy a list before you sort it. `K` is the union of the key columns.
 */
export class BaseConfig<R extends object = Record<string, unknown>, K extends keyof R = keyof R> {
  readonly mainKey: K
  /** The key columns and their positions in a stored row. */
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

  /** All rows in stored order. Empty until the table is loaded. */
  get rows(): Rows<R> {
    return this.datas ?? []
  }

  /** The indexes: key column, value, rows. */
  get mapBykey(): Readonly<Record<K, Index<R>>> | undefined {
    return this.#mapBykey
  }

  /** Loads the content of a JSON table file. Its first element is not a row. */
  loadData(file: readonly Cells[]): void {
    if (this.isLoad) return
    this.load(file.slice(1))
    // This includes every row, since the index refers to them.
    deepFreeze(this.mapBykey)
  }

  /** Loads an entry of the packed table file. */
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

  /** Returns one part of a split table. Any other table returns itself. */
  part(_part: number): BaseConfig<R, K> {
    return this
  }

  /** Returns all rows in stored order, or undefined until the table is loaded. `rows` is always a list. */
  getDatas(): Rows<R> | undefined {
    return this.datas
  }

  /** Returns the first row with this main key. */
  getDataByKey(value: string | number): R | undefined {
    return this.mapBykey?.[this.mainKey][value]?.[0]
  }

  /** Returns all rows with this main key, or undefined if there are none. */
  getDataListByKey(value: string | number): Rows<R> | undefined {
    return this.mapBykey?.[this.mainKey][value]
  }

  /** Returns the index of the main key. Its whole numbers come first, in ascending order, then other keys as stored. */
  getDataListByMainKey(): Index<R> | undefined {
    return this.datas?.length ? this.mapBykey?.[this.mainKey] : undefined
  }

  /**
   * Returns the first row that matches every given pair. The first pair is looked up in an index, where 5 equals "5".
   * The others may name any column and are compared strictly.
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

  /**
   * Returns all rows that match every given pair, as in `getDataByKeys`. If none matches, the result is undefined for
   * a single pair and an empty list for several.
   */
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
