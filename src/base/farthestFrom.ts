import type { Point } from "./V2"

/** Returns the point whose nearest neighbour among `others` is farthest away. Without `others`, the first point. */
export function farthestFrom(others: readonly Readonly<Point>[], points: readonly Readonly<Point>[]): Readonly<Point> {
  const roomAt = ({ x, y }: Readonly<Point>) => Math.min(...others.map(other => Math.hypot(other.x - x, other.y - y)))
  return points.reduce((best, point) => (roomAt(point) > roomAt(best) ? point : best))
}
