/*
 * Checks the navigation code, from single geometric functions up to walking agents. `field` packs
 * a small map into the binary form that `PolyNav2D` decodes in `onLoad`, and the path and agent
 * tests run on it, while the edge test builds its map directly with `createNavMap`. The path tests
 * share one map and one result array, whereas each agent test gets a new agent on a new map.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { ByteArray } from "../../base/ByteArray"
import { V2 } from "../../base/V2"
import { BufferAsset } from "../../engine/assets/Asset"
import { createNavMap } from "./createNavMap"
import { Heap } from "./Heap"
import { PathNode } from "./PathNode"
import { PolyNav2D } from "./PolyNav2D"
import { PolyNavAgent } from "./PolyNavAgent"
import { pointInsidePolygon, segmentsCross } from "./polygon"

type Pair = readonly [number, number]
const points = (...pairs: Pair[]) => pairs.map(([x, y]) => new V2(x, y))

/** An area of 1000 × 600 with an obstacle in the middle, and a waypoint near each of its corners. */
function field(): PolyNav2D {
  const outline: Pair[] = [
    [0, 0],
    [0, 600],
    [1000, 600],
    [1000, 0],
  ]
  const block: Pair[] = [
    [400, 200],
    [400, 400],
    [600, 400],
    [600, 200],
  ]
  const ring: Pair[] = [
    [390, 190],
    [390, 410],
    [610, 410],
    [610, 190],
  ]
  const bytes = new ByteArray()
  const write = ([x, y]: Pair) => {
    bytes.writeFloat(x)
    bytes.writeFloat(y)
  }
  // The order of writing is the format: the number of polygons, then for each one its number of
  // corners and their coordinates, outline first. The waypoints follow with their own count.
  bytes.writeShort(2)
  for (const polygon of [outline, block]) {
    bytes.writeShort(polygon.length)
    polygon.forEach(write)
  }
  bytes.writeShort(ring.length)
  ring.forEach((point, i) => {
    write(point)
    // Each waypoint links to the two beside it on the ring. For `i` = 0 these are 1 and 3, because
    // adding 3 modulo 4 steps back by one without going negative.
    bytes.writeShort(2)
    bytes.writeShort((i + 1) % 4)
    bytes.writeShort((i + 3) % 4)
  })
  const nav = new PolyNav2D()
  nav.data = new BufferAsset("field", bytes.bytes)
  nav.onLoad()
  return nav
}

describe("polygons", () => {
  // In the triangle case the ray at y = 50 passes exactly through the corner (100, 50). The left
  // edge is crossed at x = 0, and of the two edges at the corner only the upper one counts, at x =
  // 100. Two crossings mean outside; counting both edges would give three, and the point would
  // seem inside.
  it.each([
    [
      "the middle of a diamond",
      [
        [0, 50],
        [50, 100],
        [100, 50],
        [50, 0],
      ],
      [50, 50],
      true,
    ],
    [
      "beside a triangle at its corner's height",
      [
        [0, 0],
        [100, 50],
        [0, 100],
      ],
      [150, 50],
      false,
    ],
    [
      "left of a square at its edge's height",
      [
        [0, 0],
        [0, 10],
        [10, 10],
        [10, 0],
      ],
      [-5, 10],
      false,
    ],
    [
      "in a notch",
      [
        [0, 0],
        [0, 10],
        [5, 5],
        [10, 10],
        [10, 0],
      ],
      [5, 8],
      false,
    ],
  ] as [string, Pair[], Pair, boolean][])("%s", (_, corners, point, inside) => {
    expect(pointInsidePolygon(points(...corners), new V2(...point))).toBe(inside)
  })

  it("doesn't count touching segments as crossing", () => {
    const [a, b, c, d] = points([0, 0], [10, 0], [5, 0], [5, 5]) as [V2, V2, V2, V2]
    // `c` lies on the first segment, so `q` is 0 and the touch is rejected. With `c` at (5, -5),
    // both positions along the segments are 0.5, a real crossing.
    expect(segmentsCross(a, b, c, d)).toBe(false)
    expect(segmentsCross(a, b, new V2(5, -5), d)).toBe(true)
  })
})

describe("paths", () => {
  const nav = field()
  // Reused by the calls below, so `findPath` has to replace earlier content, also when it finds
  // nothing.
  const path: V2[] = []

  it("returns a straight path if nothing is in the way", () => {
    const [start, end] = points([10, 10], [900, 20]) as [V2, V2]
    expect(nav.findPath(start, end, path)).toBe(true)
    expect(path).toEqual([start, end])
  })

  it("returns the shortest path around the obstacle, and doesn't change the map", () => {
    const links = JSON.stringify(nav.map.nodes.map(node => node.links))
    // Repeating the search would reveal start and end nodes left in the map by an earlier one. The
    // expected route is about 436 long, the one past y = 190 about 587.
    for (let i = 0; i < 3; i++) {
      expect(nav.findPath(new V2(300, 350), new V2(700, 350), path)).toBe(true)
      expect(path).toEqual(points([300, 350], [390, 410], [610, 410], [700, 350]))
    }
    expect(JSON.stringify(nav.map.nodes.map(node => node.links))).toBe(links)
  })

  it("finds no path into the obstacle", () => {
    expect(nav.findPath(new V2(300, 300), new V2(520, 300), path)).toBe(false)
    expect(path).toEqual([])
    expect(nav.pointIsValid(new V2(500, 300))).toBe(false)
    // An offset of 0.707 is what each axis gets when a square's corner moves 1 along its bisector.
    expect(nav.getCloserEdgePoint(new V2(500, 390))).toEqual(new V2(500, expect.closeTo(400.707, 2)))
  })
})

it("moves points outside of the outline into it, and points in an obstacle out of it", () => {
  const corners = ([left, bottom, right, top]: readonly number[]): Pair[] => [
    [left!, bottom!],
    [left!, top!],
    [right!, top!],
    [right!, bottom!],
  ]
  const nav = new PolyNav2D()
  nav.map = createNavMap(corners([0, 0, 1000, 600]), [corners([400, 200, 600, 400])])
  const nearest = (x: number, y: number) => {
    const point = nav.getCloserEdgePoint(new V2(x, y))
    return [Math.round(point.x), Math.round(point.y)]
  }
  expect([nearest(1200, 100), nearest(300, -5), nearest(410, 300)]).toEqual([
    [999, 100],
    [300, 1],
    [399, 300],
  ])
})

it("returns the node that is nearer to the end first if the costs are equal", () => {
  const heap = new Heap<PathNode>()
  // Both costs add up to 10 for each node, so only `hCost` can decide the order.
  const nodes = [3, 1, 2, 0].map(hCost => Object.assign(new PathNode(new V2()), { gCost: 10 - hCost, hCost }))
  for (const node of nodes) heap.add(node)
  const order = nodes.map(() => heap.removeFirst()!)
  expect(order.map(node => node.hCost)).toEqual([0, 1, 2, 3])
  expect(nodes.some(node => heap.contains(node))).toBe(false)
})

describe("agents", () => {
  let agent: PolyNavAgent
  beforeEach(() => {
    agent = new PolyNavAgent(field())
    agent.pos = new V2(100, 100)
  })

  it("continues a step after a point of the path", () => {
    agent.activePath = points([100, 100], [140, 100], [180, 100], [220, 100])
    expect(agent.onUpdate(0)).toBe(true)
    expect(agent.pos).toEqual(new V2(100, 100))
    // At a speed of 80 per second this step is 100 long. It passes the points at 140 and 180 and
    // ends at 200, which leaves only the point at 220.
    expect(agent.onUpdate(1.25)).toBe(true)
    expect(agent.pos).toEqual(new V2(200, 100))
    expect(agent.activePath).toHaveLength(1)
    expect(agent.onUpdate(1)).toBe(false)
    expect([agent.pos.x, agent.isMove, agent.onUpdate(1)]).toEqual([220, false, false])
  })

  it("walks to the nearest walkable point, and refuses very short paths", () => {
    expect(agent.setDestination(new V2(100.5, 100))).toBe(false)
    expect(agent.setDestination(new V2(500, 210))).toBe(true)
    // Ends when `onUpdate` returns false, which it does on arrival.
    while (agent.onUpdate(1));
    expect(agent.pos.y).toBeCloseTo(199.29, 1)
    vi.spyOn(console, "error").mockImplementation(() => {})
    expect(new PolyNavAgent().setDestination(new V2(5, 5))).toBe(false)
  })

  it("leaves a place just outside of the walkable area", () => {
    agent.pos = new V2(-0.2, 300)
    expect(agent.setDestination(new V2(100, 300))).toBe(true)
  })

  it("walks straight from a place on the edge", () => {
    agent.pos = new V2(0, 300)
    expect(agent.setDestination(new V2(100, 300))).toBe(true)
    expect(agent.activePath).toEqual(points([0, 300], [100, 300]))
  })

  it("follows the joystick, and stops at obstacles", () => {
    agent.pos = new V2(390, 300)
    // The length of the direction doesn't matter: the step is 80 × 0.1 = 8, not three times that.
    agent.setDirPos(new V2(-3, 0), 0.1)
    expect([agent.pos.x, agent.dir]).toEqual([382, -1])
    agent.setDirPos(new V2(), 0.1)
    expect([agent.pos.x, agent.dir]).toEqual([382, -1])
    // A free step would be 40 long and end at 422, inside the obstacle that begins at 400.
    agent.setDirPos(new V2(1, 0), 0.5)
    expect(agent.pos.x).toBeLessThan(400)
  })
})
