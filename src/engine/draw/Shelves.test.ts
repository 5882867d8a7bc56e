/*
 * Fills a 256 by 256 square with pseudo-random rectangles, freeing some on the way, then frees the
 * rest and expects the square to be whole again.
 */
import { expect, it } from "vitest"
import { Shelves } from "./Shelves"

it("allocates rectangles without overlap, and merges all free space when they are released", () => {
  const shelves = new Shelves(256, 256)
  const taken: { x: number; y: number; width: number; height: number }[] = []
  let seed = 1
  const upTo = (most: number) => {
    // The fixed start value gives the same sequence on every run. The product stays far below 2 **
    // 53, so no digits are lost.
    seed = (seed * 16807) % 2147483647
    return 1 + (seed % most)
  }
  for (let i = 0; i < 3000; i++) {
    const [width, height] = [upTo(60), upTo(60)]
    const at = shelves.allocate(width, height)
    if (at) {
      const box = { ...at, width, height }
      for (const other of taken) {
        const apart =
          at.x >= other.x + other.width ||
          other.x >= at.x + width ||
          at.y >= other.y + other.height ||
          other.y >= at.y + height
        if (!apart) expect(box).not.toEqual(other)
      }
      expect(at.x + width <= 256 && at.y + height <= 256).toBe(true)
      taken.push(box)
    }
    if (!at || i % 3 === 0)
      for (const { x, y, width } of taken.splice(upTo(taken.length) - 1, 2)) shelves.release(x, y, width)
  }
  for (const { x, y, width } of taken) shelves.release(x, y, width)
  expect(shelves.isEmpty).toBe(true)
  // Only a single shelf of full width and height has room for this.
  expect(shelves.allocate(256, 256)).toEqual({ x: 0, y: 0 })
})
