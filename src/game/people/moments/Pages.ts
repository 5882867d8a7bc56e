import { PageSize } from "./CircleOfFriendsDefine"

/** A list that comes page by page, the first of which begins it anew. */
export class Pages<T extends object> {
  /** The last page that came; 0 before the first. */
  page = 0
  isMaxPage = false
  list: T[] = []
  readonly #byId = new Map<number, T>()

  constructor(private readonly idOf: (row: T) => number) {}

  get(id: number): T | undefined {
    return this.#byId.get(id)
  }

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

  addFirst(row: T): boolean {
    if (this.get(this.idOf(row))) return false
    this.list.unshift(row)
    this.#byId.set(this.idOf(row), row)
    return true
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
