import type { Point } from "../../../../base/V2"

/** The smallest launch angle above the horizontal, in degrees. */
const FLATTEST = 20
/** The largest angle between the pull and straight down, in degrees. */
const WIDEST = 70
/** Pixels. */
const LONGEST_PULL = 150

const radians = (degrees: number) => (degrees * Math.PI) / 180
const COS = Math.cos(radians(FLATTEST))
const SIN = Math.sin(radians(FLATTEST))

export interface Pull {
  /** The position of the pouch relative to its resting position. */
  x: number
  y: number
  /** Degrees counter-clockwise from straight down. */
  angle: number
}

/** The position of the pouch for a touch that began at `start`. Returns undefined if the angle is too wide. */
export function pullTo(start: Readonly<Point>, at: Readonly<Point>): Pull | undefined {
  const [x, y] = [at.x - start.x, at.y - start.y]
  const far = Math.hypot(x, y)
  const angle = (Math.atan2(x, -y) * 180) / Math.PI
  if (!far || Math.abs(angle) > WIDEST + 1e-9) return undefined
  const length = Math.min(LONGEST_PULL, far) / far
  return { x: x * length, y: y * length, angle }
}

/**
 * The launch direction, a unit vector from `end` to `start`. If it is too flat, it is raised to the smallest angle. If
 * it points down, `side` gives the horizontal direction: below 0 for left.
 */
export function launchFrom(start: Readonly<Point>, end: Readonly<Point>, side: number): Point {
  const [x, y] = [start.x - end.x, start.y - end.y]
  const far = Math.hypot(x, y)
  if (!far) return { x: 0, y: 1 }
  if (y / far >= SIN) return { x: x / far, y: y / far }
  const isSteep = Math.abs(x / far) <= COS
  return { x: (isSteep ? side : x) < 0 ? -COS : COS, y: SIN }
}
