import type { Point } from "../../../../base/V2"

/** Shots leave at least this steep, in degrees. */
const FLATTEST = 20
/** The pouch follows the finger so far to each side of straight down. */
const WIDEST = 70
const LONGEST_PULL = 150

const radians = (degrees: number) => (degrees * Math.PI) / 180
const [COS, SIN] = [Math.cos(radians(FLATTEST)), Math.sin(radians(FLATTEST))]

export interface Pull {
  /** Where the pouch is, from its rest. */
  x: number
  y: number
  /** Degrees counter-clockwise from straight down. */
  angle: number
}

/** The pouch for a finger that began at `start`; nothing where it can't follow. */
export function pullTo(start: Readonly<Point>, at: Readonly<Point>): Pull | undefined {
  const [x, y] = [at.x - start.x, at.y - start.y]
  const far = Math.hypot(x, y)
  const angle = (Math.atan2(x, -y) * 180) / Math.PI
  if (!far || Math.abs(angle) > WIDEST + 1e-9) return undefined
  const length = Math.min(LONGEST_PULL, far) / far
  return { x: x * length, y: y * length, angle }
}

/** Away from where the finger lets go. Too flat or upside down, the side of the last pull counts: `side` is below 0 for left. */
export function launchFrom(start: Readonly<Point>, end: Readonly<Point>, side: number): Point {
  const [x, y] = [start.x - end.x, start.y - end.y]
  const far = Math.hypot(x, y)
  if (!far) return { x: 0, y: 1 }
  if (y / far >= SIN) return { x: x / far, y: y / far }
  const isSteep = Math.abs(x / far) <= COS
  return { x: (isSteep ? side : x) < 0 ? -COS : COS, y: SIN }
}
