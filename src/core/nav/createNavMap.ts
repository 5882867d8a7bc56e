import { V2 } from "../../base/V2"
import { PathNode } from "./PathNode"
import { PolyNav2D } from "./PolyNav2D"
import { inflatePolygon } from "./polygon"

type Corner = readonly [x: number, y: number]

/** How far from an obstacle's corners one walks round it. */
const CLEARANCE = 8

/**
 * The ground inside an outline and outside of obstacles. Corners are listed clockwise, `y` upwards. Ways round an obstacle
 * lead along points off its corners; the outline must be convex.
 */
export function createNavMap(
  outline: readonly Corner[],
  obstacles: readonly (readonly Corner[])[] = [],
): PolyNav2D["map"] {
  const pointsOf = (corners: readonly Corner[]) => corners.map(([x, y]) => new V2(x, y))
  const ground = new PolyNav2D()
  const nodes = obstacles.flatMap(corners =>
    inflatePolygon(pointsOf(corners), CLEARANCE).map(point => new PathNode(point)),
  )
  // Who can't stand somewhere is led off an outline that runs clockwise: out of an obstacle, but into the ground.
  const edges = [[...outline].reverse(), ...obstacles]
  ground.map = { allPolygons: edges.map(corners => ({ points: pointsOf(corners) })), nodes }
  for (const [i, node] of nodes.entries())
    for (const [k, other] of nodes.entries()) if (i !== k && ground.checkLOS(node.pos, other.pos)) node.links.push(k)
  return ground.map
}
