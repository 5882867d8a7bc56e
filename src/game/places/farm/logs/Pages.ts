import type { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"

interface Entry {
  id: number
  time: number
}

/** A log that comes in pages, the newest first. What is known stays until the panel goes. */
export class Pages<T extends Entry> {
  readonly #entries = new Map<number, T>()
  #page = 1
  #isOver = false
  #isAsking = false

  constructor(
    readonly list: UIList<ListItem<T>>,
    readonly ask: (page: number) => void,
  ) {}

  /** An empty page is the last. */
  add(page: number, entries: readonly T[]): void {
    this.#isAsking = false
    if (!entries.length) {
      this.#isOver = true
      return
    }
    this.#page = page
    for (const entry of entries) this.#entries.set(entry.id, entry)
    this.list.datas = [...this.#entries.values()].sort((a, b) => b.time - a.time || b.id - a.id)
  }

  /** The list's end has come into sight. */
  more(): void {
    if (this.#isOver || this.#isAsking) return
    this.#isAsking = true
    this.ask(this.#page + 1)
  }

  get isEmpty(): boolean {
    return !this.#entries.size
  }
}
