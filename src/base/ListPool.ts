/** A pool of reusable arrays. */
export class ListPool<T> {
  readonly #pool: T[][] = []

  get length(): number {
    return this.#pool.length
  }

  alloc(): T[] {
    return this.#pool.pop() ?? []
  }

  free(list: T[]): void {
    // Empties the caller's own array, so whoever still holds it loses the content, even if the
    // check below throws an error.
    list.length = 0
    if (this.#pool.includes(list)) throw new Error("The List is released even though it is in the pool")
    this.#pool.push(list)
  }

  destroy(): void {
    this.#pool.length = 0
  }
}
