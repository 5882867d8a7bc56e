import type { Point } from "../../base/V2"

/** A row for rectangles of similar height, with its free spans from left to right. */
interface Shelf {
  y: number
  height: number
  free: { x: number; width: number }[]
}

/** Allocates small rectangles within a large one by shelf packing: each row holds rectangles of similar height. */
export class Shelves {
  /** From top to bottom, without gaps. Neighbouring empty shelves are merged. */
  readonly #shelves: Shelf[]

  constructor(
    private readonly width: number,
    height: number,
  ) {
    this.#shelves = [this.#shelf(0, height)]
  }

  get isEmpty(): boolean {
    return this.#shelves.length === 1 && this.#isFree(this.#shelves[0]!)
  }

  /** Allocates a rectangle. Returns its top left corner, or null if there is no room. */
  allocate(width: number, height: number): Point | null {
    // Rounds the height up, so that the shelf can be reused for similar heights.
    const step = height <= 64 ? 8 : 32
    const tall = Math.ceil(height / step) * step
    const fits = (shelf: Shelf) =>
      shelf.height >= height && shelf.height <= tall * 1.25 && shelf.free.some(part => part.width >= width)
    const shelf = this.#shelves.find(fits) ?? this.#split(tall)
    if (!shelf) return null
    const at = shelf.free.findIndex(part => part.width >= width)
    const part = shelf.free[at]!
    const { x } = part
    part.x += width
    part.width -= width
    if (!part.width) shelf.free.splice(at, 1)
    return { x, y: shelf.y }
  }

  /** Releases a rectangle. */
  release(x: number, y: number, width: number): void {
    const at = this.#shelves.findIndex(shelf => shelf.y === y)
    const { free } = this.#shelves[at]!
    const after = free.findIndex(part => part.x > x)
    const i = after < 0 ? free.length : after
    free.splice(i, 0, { x, width })
    for (const left of [i, i - 1]) {
      const [part, next] = [free[left], free[left + 1]]
      if (!part || part.x + part.width !== next?.x) continue
      part.width += next.width
      free.splice(left + 1, 1)
    }
    // Merges neighbouring empty shelves, which can then be split for other heights.
    for (const above of [at, at - 1]) {
      const [shelf, next] = [this.#shelves[above], this.#shelves[above + 1]]
      if (!shelf || !next || !this.#isFree(shelf) || !this.#isFree(next)) continue
      shelf.height += next.height
      this.#shelves.splice(above + 1, 1)
    }
  }

  /** Splits a shelf of this height off the smallest empty one that is high enough. */
  #split(height: number): Shelf | null {
    let shelf: Shelf | null = null
    for (const other of this.#shelves)
      if (this.#isFree(other) && other.height >= height && other.height < (shelf?.height ?? Number.POSITIVE_INFINITY))
        shelf = other
    if (!shelf) return null
    const rest = shelf.height - height
    if (rest) this.#shelves.splice(this.#shelves.indexOf(shelf) + 1, 0, this.#shelf(shelf.y + height, rest))
    shelf.height = height
    return shelf
  }

  #shelf(y: number, height: number): Shelf {
    return { y, height, free: [{ x: 0, width: this.width }] }
  }

  #isFree({ free }: Shelf): boolean {
    return free.length === 1 && free[0]!.width === this.width
  }
}
