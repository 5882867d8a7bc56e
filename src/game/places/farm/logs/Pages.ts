import type { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"

interface Entry {
  id: number
  time: number
}

/** A log that comes in pages, the newest first. What is known stays until the panel goes. */
export class Pages<T extends Entry> {
  readonly #entries = new Map<number, T>()
  readonly #askNext: () => boolean
  #page = 1
  #isOver = false

  constructor(
    readonly list: UIList<ListItem<T>>,
    ask: (page: number) => void,
  ) {
    this.#askNext = () => {
      if (!this.#isOver) ask(this.#page + 1)
      return !this.#isOver
    }
  }

  /** An empty page is the last. */
  add(page: number, entries: readonly T[]): void {
    if (!entries.length) {
      this.#isOver = true
      return
    }
    this.#page = page
    for (const entry of entries) this.#entries.set(entry.id, entry)
    // A page that was known already makes the list no longer, and it would ask no more.
    this.list.nextPage = this.#askNext
    this.list.datas = [...this.#entries.values()].sort((a, b) => b.time - a.time || b.id - a.id)
  }

  get isEmpty(): boolean {
    return !this.#entries.size
  }
}
