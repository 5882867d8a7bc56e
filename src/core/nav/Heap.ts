/** An item of a `Heap`. */
export interface HeapItem<T> {
  /** The heap sets this. */
  heapIndex: number
  /** Returns a positive number if this item comes before the other. */
  compareTo(other: T): number
}

/** A binary heap. */
export class Heap<T extends HeapItem<T>> {
  readonly #items: T[] = []

  get count(): number {
    return this.#items.length
  }

  add(item: T): void {
    item.heapIndex = this.#items.length
    this.#items.push(item)
    this.updateItem(item)
  }

  removeFirst(): T | undefined {
    const first = this.#items[0]
    const last = this.#items.pop()
    if (last && last !== first) {
      this.#put(last, 0)
      this.#sink(last)
    }
    return first
  }

  contains(item: T): boolean {
    return this.#items[item.heapIndex] === item
  }

  /** Call this after an item has changed so that it comes earlier. */
  updateItem(item: T): void {
    while (item.heapIndex > 0) {
      const place = (item.heapIndex - 1) >> 1
      const parent = this.#items[place]!
      if (item.compareTo(parent) <= 0) return
      this.#put(parent, item.heapIndex)
      this.#put(item, place)
    }
  }

  clear(): void {
    this.#items.length = 0
  }

  #sink(item: T): void {
    for (;;) {
      const left = item.heapIndex * 2 + 1
      let child = this.#items[left]
      if (!child) return
      const right = this.#items[left + 1]
      if (right && child.compareTo(right) < 0) child = right
      if (item.compareTo(child) >= 0) return
      const place = child.heapIndex
      this.#put(child, item.heapIndex)
      this.#put(item, place)
    }
  }

  #put(item: T, place: number): void {
    this.#items[place] = item
    item.heapIndex = place
  }
}
