import { PageSize } from "./CircleOfFriendsDefine"

/** A list that is received in pages. The first page replaces the list, later ones are added to it. */
export class Pages<T extends object> {
  /** The number of the last received page; 0 before the first. */
  page = 0
  isMaxPage = false
  list: T[] = []
  readonly #byId = new Map<number, T>()

  constructor(private readonly idOf: (row: T) => number) {}

  get(id: number): T | undefined {
    return this.#byId.get(id)
  }

  /** Adds the rows of a page. Rows that are already in the list are skipped. */
  merge(page: number, rows: readonly T[]): void {
    if (page === 1) this.clear()
    this.page = page
    this.isMaxPage = rows.length < PageSize
    for (const row of rows) {
      if (this.get(this.idOf(row))) continue
      this.list.push(row)
      this.#byId.set(this.idOf(row), row)
    }
  }

  /** Adds a row at the start unless it is already in the list. */
  addFirst(row: T): void {
    if (this.get(this.idOf(row))) return
    this.list.unshift(row)
    this.#byId.set(this.idOf(row), row)
  }

  delete(id: number): void {
    if (this.#byId.delete(id)) this.list = this.list.filter(row => this.idOf(row) !== id)
  }

  clear(): void {
    this.page = 0
    this.isMaxPage = false
    this.list = []
    this.#byId.clear()
  }
}
