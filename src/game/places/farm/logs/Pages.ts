import type { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"

interface Entry {
  id: number
  time: number
}

/** Loads a log page by page and shows the newest entries first. Loaded entries are kept while the view exists. */
export class Pages<T extends Entry> {
  readonly #entries = new Map<number, T>()
  readonly #requestNext: () => boolean
  #page = 1
  #isComplete = false

  constructor(
    readonly list: UIList<ListItem<T>>,
    request: (page: number) => void,
  ) {
    this.#requestNext = () => {
      if (!this.#isComplete) request(this.#page + 1)
      return !this.#isComplete
    }
  }

  /** Adds the entries of a page. An empty page ends the log. */
  add(page: number, entries: readonly T[]): void {
    if (!entries.length) {
      this.#isComplete = true
      return
    }
    this.#page = page
    for (const entry of entries) this.#entries.set(entry.id, entry)
    // A page without new entries doesn't make the list longer, and the list would stop requesting pages.
    this.list.nextPage = this.#requestNext
    this.list.datas = [...this.#entries.values()].sort((a, b) => b.time - a.time || b.id - a.id)
  }

  get isEmpty(): boolean {
    return !this.#entries.size
  }
}
