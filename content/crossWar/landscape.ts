import { type Draw, pickOne, seededDraw } from "../../world/chance"
import type { WarLand } from "./lands"

export interface Thing {
  prefab: string
  x: number
  y: number
  /** Things with a lower depth are drawn first. */
  depth: number
  /** The position of the holy object that it belongs to, as "x_y". */
  boss?: string
}

/** The size of a land, in map units. */
export const WIDTH = 25_000
export const HEIGHT = 10_000
/** The side of a tile, in map units. */
export const TILE = 500
export const COLUMNS = WIDTH / TILE
export const ROWS = HEIGHT / TILE
/** The radius of the area around a holy object, which has its own decorations. */
const HOLY = 1550
/** The number of groups of plants. */
const GROVES = 300
/** The number of single things. */
const STRAY = 420
/** The number of different ground tiles per land. */
const GROUNDS = 3
// Depths of flat things
export const GROUND = -32_000
export const RIM = -31_000
export const FLOOR = -30_000
/** How far a picture reaches from its foot to each side. */
export const PROP_HALF_WIDTH = 80
/** How far a picture reaches up from its foot. */
export const PROP_HEIGHT = 180

/** Returns everything on a land: ground tiles, plants and other props, and the decorations of holy objects. */
export function thingsOf(land: WarLand): Thing[] {
  const draw = seededDraw(land.name)
  const things: Thing[] = []
  for (let column = 0; column < COLUMNS; column++)
    for (let row = 0; row < ROWS; row++)
      things.push({
        prefab: `ground-${land.name}-${(column * 7 + row * 5) % GROUNDS}`,
        x: (column + 0.5) * TILE - WIDTH / 2,
        y: (row + 0.5) * TILE - HEIGHT / 2,
        depth: GROUND,
      })
  const stand = (prefab: string, x: number, y: number) => {
    const isFree = land.holy.every(holy => Math.hypot(holy.x - x, holy.y - y) > HOLY + 120)
    const isInside = Math.abs(x) < WIDTH / 2 - PROP_HALF_WIDTH && Math.abs(y) < HEIGHT / 2 - PROP_HEIGHT
    if (isFree && isInside) things.push({ prefab, x: Math.round(x), y: Math.round(y), depth: depthAt(y) })
  }
  for (let i = 0; i < GROVES; i++) {
    const { x, y } = somewhere(draw)
    const size = 4 + Math.floor(draw() * 9)
    for (let j = 0; j < size; j++) {
      const [angle, far] = [draw() * 2 * Math.PI, 40 + 60 * Math.sqrt(size) * Math.sqrt(draw())]
      stand(pickOne(land.groves, draw), x + Math.cos(angle) * far * 1.5, y + Math.sin(angle) * far)
    }
  }
  for (let i = 0; i < STRAY; i++) {
    const { x, y } = somewhere(draw)
    stand(pickOne(land.stray, draw), x, y)
  }
  return [...things, ...land.holy.flatMap(holyGround)]
}

/** Returns the decorations of a holy object: a round floor with crystals and columns. */
function holyGround({ x, y }: { x: number; y: number }): Thing[] {
  const boss = `${x}_${y}`
  const around = (count: number, radius: number, prefab: string, depth?: number) =>
    Array.from({ length: count }, (_, i): Thing => {
      const angle = ((i + 0.5) / count) * 2 * Math.PI
      const place = { x: Math.round(x + Math.cos(angle) * radius), y: Math.round(y + Math.sin(angle) * radius) }
      return { prefab, ...place, depth: depth ?? depthAt(place.y), boss }
    })
  const discs = [250, 580, 910, 1240].flatMap((radius, ring) => [
    ...around(5 + ring * 7, radius, "holy-rim", RIM),
    ...around(5 + ring * 7, radius, "holy-floor", FLOOR),
  ])
  return [
    ...discs,
    ...around(26, 1380, "holy-crystal"),
    ...around(9, 950, "holy-column"),
    { prefab: "holy-heart", x, y, depth: depthAt(y), boss },
  ]
}

function somewhere(draw: Draw): { x: number; y: number } {
  return { x: (draw() - 0.5) * WIDTH, y: (draw() - 0.5) * HEIGHT }
}

function depthAt(y: number): number {
  return Math.round(-y * 3)
}
