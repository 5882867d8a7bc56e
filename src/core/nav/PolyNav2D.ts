import { ByteArray } from "../../base/ByteArray"
import { V2 } from "../../base/V2"
import type { BufferAsset } from "../../engine/assets/Asset"
import { registerComponent, withValues } from "../../engine/Component"
import { AStar } from "./AStar"
import { PathNode } from "./PathNode"
import { inflatePolygon, pointInsidePolygon, segmentsCross } from "./polygon"

interface Polygon {
  readonly points: readonly V2[]
}

/** The walkable area is inside the first polygon and outside all others. */
interface NavMap {
  readonly allPolygons: readonly Polygon[]
  readonly nodes: PathNode[]
}

/** Points with a smaller squared distance count as equal. */
const EPSILON = 2 ** -52

/** The walkable area of a map scene. Finds paths around its obstacles. */
export class PolyNav2D extends withValues<{ data: BufferAsset | null }>({ data: null }) {
  map: NavMap = { allPolygons: [], nodes: [] }

  override onLoad(): void {
    if (this.data) this.map = readNavMap(this.data.bytes)
  }

  pointIsValid(point: Readonly<V2>): boolean {
    const [outline, ...obstacles] = this.map.allPolygons
    return (
      !!outline &&
      pointInsidePolygon(outline.points, point) &&
      !obstacles.some(({ points }) => pointInsidePolygon(points, point))
    )
  }

  /** Whether no edge crosses the line between two points. Touching a corner is allowed. */
  checkLOS(a: Readonly<V2>, b: Readonly<V2>): boolean {
    if ((a.x - b.x) ** 2 + (a.y - b.y) ** 2 < EPSILON) return true
    for (const { points } of this.map.allPolygons) {
      let from = points[points.length - 1]!
      for (const to of points) {
        if (segmentsCross(a, b, from, to)) return false
        from = to
      }
    }
    return true
  }

  /** Fills `path` with the points from start to end. Returns false if there is no path. */
  findPath(start: V2, end: V2, path: V2[]): boolean {
    path.length = 0
    if (this.checkLOS(start, end)) {
      path.push(start, end)
      return true
    }
    const { nodes } = this.map
    const count = nodes.length
    const first = new PathNode(start)
    const last = new PathNode(end)
    nodes.push(first, last)
    for (let i = 0; i < count; i++) {
      const node = nodes[i]!
      if (this.checkLOS(start, node.pos)) first.links.push(i)
      if (this.checkLOS(end, node.pos)) node.links.push(count + 1)
    }
    const found = AStar.calculatePath(first, last, nodes, path)
    // Removes the two temporary nodes.
    nodes.length = count
    for (const { links } of nodes) if (links[links.length - 1] === count + 1) links.pop()
    return found
  }

  /** Returns the nearest walkable point, or (0, 0) if there is none. */
  getCloserEdgePoint(point: Readonly<V2>): V2 {
    const candidates: V2[] = []
    let corner = new V2()
    let nearest = Number.POSITIVE_INFINITY
    for (const { points } of this.map.allPolygons) {
      const outer = inflatePolygon(points, 1)
      outer.forEach((from, i) => {
        const next = (i + 1) % outer.length
        const projection = project(point, from, outer[next]!)
        if (segmentsCross(point, projection, points[i]!, points[next]!) && this.pointIsValid(projection))
          candidates.push(projection)
        const distance = squared(from, point)
        if (distance < nearest && this.pointIsValid(from)) {
          nearest = distance
          corner = from
        }
      })
    }
    candidates.push(corner)
    return candidates.reduce((best, other) => (squared(other, point) < squared(best, point) ? other : best))
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    PolyNav2D: PolyNav2D
  }
}
registerComponent("PolyNav2D", PolyNav2D)

function readNavMap(bytes: Uint8Array<ArrayBuffer>): NavMap {
  const data = new ByteArray(bytes)
  const repeat = <T>(read: () => T) => Array.from({ length: data.readShort() }, read)
  const readPoint = () => new V2(data.readFloat(), data.readFloat())
  const allPolygons = repeat(() => ({ points: repeat(readPoint) }))
  const nodes = repeat(() => {
    const node = new PathNode(readPoint())
    node.links.push(...repeat(() => data.readShort()))
    return node
  })
  return { allPolygons, nodes }
}

/** Projects a point onto the line through two others. */
function project(point: Readonly<V2>, from: V2, to: V2): V2 {
  const edge = to.clone().subtract(from)
  const share = ((point.x - from.x) * edge.x + (point.y - from.y) * edge.y) / (edge.lengthSqr() || 1)
  return edge.multiplyScalar(share).add(from)
}

function squared(a: Readonly<V2>, b: Readonly<V2>): number {
  return (a.x - b.x) ** 2 + (a.y - b.y) ** 2
}
