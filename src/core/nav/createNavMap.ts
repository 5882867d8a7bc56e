import { V2 } from "../../base/V2"
import { PathNode } from "./PathNode"
import { PolyNav2D } from "./PolyNav2D"
import { inflatePolygon } from "./polygon"

type Corner = readonly [x: number, y: number]

/** The distance of waypoints from the corners of obstacles. */
const CLEARANCE = 8

/**
 * Creates the navigation map of the area inside an outline and outside of obstacles, with waypoints near the corners of
 * the obstacles. Corners are listed clockwise, with `y` pointing up. The outline must be convex.
 */
export function createNavMap(
  outline: readonly Corner[],
  obstacles: readonly (readonly Corner[])[] = [],
): PolyNav2D["map"] {
  const pointsOf = (corners: readonly Corner[]) => corners.map(([x, y]) => new V2(x, y))
  const nav = new PolyNav2D()
  const nodes = obstacles.flatMap(corners =>
    inflatePolygon(pointsOf(corners), CLEARANCE).map(point => new PathNode(point)),
  )
  // getCloserEdgePoint moves points out of clockwise polygons. The outline is reversed, to move points into it.
  const edges = [[...outline].reverse(), ...obstacles]
  nav.map = { allPolygons: edges.map(corners => ({ points: pointsOf(corners) })), nodes }
  for (const [i, node] of nodes.entries())
    for (const [k, other] of nodes.entries()) if (i !== k && nav.checkLOS(node.pos, other.pos)) node.links.push(k)
  return nav.map
}
