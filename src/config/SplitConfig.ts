import { printLogErr } from "../base/log"
import { BaseConfig } from "./BaseConfig"
import { readRows } from "./pack"

type Parts = ReadonlyMap<number, Uint8Array<ArrayBuffer>>

/** A table stored in parts, each decoded when somebody needs a row of it. */
export class SplitConfig<R extends object = Record<string, unknown>, K extends keyof R = keyof R> extends BaseConfig<
  R,
  K
> {
  readonly #parts = new Map<number, BaseConfig<R, K>>()
  readonly #findStored: () => Parts
  #found?: Parts
  readonly #likely: (key: number) => Iterable<number>

  /** `likely` names the parts in which the row of a main key is to be looked for first. */
  constructor(
    name: string,
    declaration: BaseConfig<R, K>["declaration"],
    findStored: () => Parts,
    likely: (key: number) => Iterable<number>,
  ) {
    super(name, declaration)
    this.#findStored = findStored
    this.#likely = likely
  }

  get #stored(): Parts {
    this.#found ??= this.#findStored()
    return this.#found
  }

  /** The parts that have been read. */
  get readParts(): Iterable<number> {
    return this.#parts.keys()
  }

  override part(part: number): BaseConfig<R, K> {
    let table = this.#parts.get(part)
    if (!table) {
      table = new BaseConfig(this.name, this.declaration)
      const data = this.#stored.get(part)
      if (data) table.loadBufferData(data)
      else {
        printLogErr(`找不到配置表:config${this.name}${part}`)
        table.loadData([])
      }
      this.#parts.set(part, table)
    }
    return table
  }

  override getDataByKey(key: string | number): R | undefined {
    return this.#find(key, this.#likely(Number(key))) ?? this.#find(key, this.#stored.keys())
  }

  // Whatever else is looked up needs every part.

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
      const row = this.#stored.has(part) ? this.part(part).getDataByKey(key) : undefined
      if (row) return row
    }
    return undefined
  }

  #readAll(): void {
    if (!this.isLoad) this.load([...this.#stored.values()].flatMap(readRows))
  }
}
