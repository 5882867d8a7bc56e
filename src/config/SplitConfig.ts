import { printLogErr } from "../base/log"
import { BaseConfig } from "./BaseConfig"
import { readRows } from "./pack"

type Parts = ReadonlyMap<number, Uint8Array<ArrayBuffer>>

/** A table that is stored in parts. Each part is decoded when it is first read. */
export class SplitConfig<R extends object = Record<string, unknown>, K extends keyof R = keyof R> extends BaseConfig<
  R,
  K
> {
  readonly #parts = new Map<number, BaseConfig<R, K>>()
  readonly #findEntries: () => Parts
  #foundEntries?: Parts
  readonly #partsFor: (key: number) => Iterable<number>

  /**
   * `findEntries` returns the packed parts by number. `partsFor` returns the parts that are searched first for a main
   * key.
   */
  constructor(
    name: string,
    declaration: BaseConfig<R, K>["declaration"],
    findEntries: () => Parts,
    partsFor: (key: number) => Iterable<number>,
  ) {
    super(name, declaration)
    this.#findEntries = findEntries
    this.#partsFor = partsFor
  }

  get #entries(): Parts {
    this.#foundEntries ??= this.#findEntries()
    return this.#foundEntries
  }

  /** The numbers of the decoded parts. */
  get readParts(): Iterable<number> {
    return this.#parts.keys()
  }

  override part(part: number): BaseConfig<R, K> {
    let table = this.#parts.get(part)
    if (!table) {
      table = new BaseConfig(this.name, this.declaration)
      const data = this.#entries.get(part)
      if (data) table.loadBufferData(data)
      else {
        printLogErr(`找不到配置表:config${this.name}${part}`)
        table.loadData([])
      }
      Object.freeze(table)
      this.#parts.set(part, table)
    }
    return table
  }

  override getDataByKey(key: string | number): R | undefined {
    return this.#find(key, this.#partsFor(Number(key))) ?? this.#find(key, this.#entries.keys())
  }

  // All other look-ups decode every part.

  override get datas(): BaseConfig<R, K>["datas"] {
    this.#readAll()
    return super.datas
  }

  override get mapBykey(): BaseConfig<R, K>["mapBykey"] {
    this.#readAll()
    return super.mapBykey
  }

  #find(key: string | number, parts: Iterable<number>): R | undefined {
    for (const part of parts) {
      const row = this.#entries.has(part) ? this.part(part).getDataByKey(key) : undefined
      if (row) return row
    }
    return undefined
  }

  #readAll(): void {
    if (!this.isLoad) this.load([...this.#entries.values()].flatMap(readRows))
  }
}
