import { V2 } from "../../base/V2"

type Point = Readonly<V2>

/** Whether two segments cross. Segments that only touch or are parallel don't. */
export function segmentsCross(a: Point, b: Point, c: Point, d: Point): boolean {
  const den = (b.x - a.x) * (d.y - c.y) - (b.y - a.y) * (d.x - c.x)
  if (den === 0) return false
  const p = (a.y - c.y) * (d.x - c.x) - (a.x - c.x) * (d.y - c.y)
  const q = (a.y - c.y) * (b.x - a.x) - (a.x - c.x) * (b.y - a.y)
  if (p === 0 || q === 0) return false
  const alongAB = p / den
  const alongCD = q / den
  return alongAB > 0 && alongAB < 1 && alongCD > 0 && alongCD < 1
}

/** Counts the edges that a ray to the left crosses. Only the lower end belongs to an edge, so corners count once. */
export function pointInsidePolygon(points: readonly Point[], point: Point): boolean {
  let inside = false
  let a = points[points.length - 1]!
  for (const b of points) {
    if (a.y > point.y !== b.y > point.y && a.x + ((point.y - a.y) * (b.x - a.x)) / (b.y - a.y) < point.x)
      inside = !inside
    a = b
  }
  return inside
}

export function pointIsConcave(points: readonly Point[], i: number): boolean {
  const { before, corner, after } = around(points, i)
  return (corner.x - before.x) * (after.y - corner.y) - (corner.y - before.y) * (after.x - corner.x) > 0
}

/** Moves all corners along their bisectors: outwards if the corners are listed clockwise. */
export function inflatePolygon(points: readonly Point[], distance: number): V2[] {
  return points.map((_, i) => {
    const { before, corner, after } = around(points, i)
    const bisector = new V2(after).subtract(corner).normalize()
    bisector.add(new V2(before).subtract(corner).normalize()).normalize()
    return bisector.multiplyScalar(pointIsConcave(points, i) ? distance : -distance).add(corner)
  })
}

function around(points: readonly Point[], i: number) {
  const count = points.length
  return { before: points[(i + count - 1) % count]!, corner: points[i]!, after: points[(i + 1) % count]! }
}
