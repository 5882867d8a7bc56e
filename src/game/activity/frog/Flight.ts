import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"

/** The field in which the frog flies, from its lower left corner. */
export const [WIDE, HIGH] = [700, 900]
export const [START_X, START_Y] = ConfigGlobal.space_frog_origin_location as [number, number]
const [SLOWEST, FASTEST] = ConfigGlobal.space_frog_speed_limit as [number, number]
const [, STEEPEST] = ConfigGlobal.space_frog_incline_limit as [number, number]
/** Pixels a second for each of speed. */
const UNITS = 30
const RADIUS = 26
export const GATE_WIDE = 87
/** A gate comes in beyond the right edge, counts when it is behind the frog, and goes beyond the left one. */
const ENTRY = WIDE + GATE_WIDE / 2
const PASSED_BEHIND = 120
const GONE = 800

export interface Gate {
  x: number
  /** How high its lower piece is, and the opening above that. */
  readonly low: number
  readonly opening: number
  isPassed: boolean
}

/** From the first up to, but without, the last. */
function draw([least = 0, end = 0]: readonly number[]): number {
  return least + Math.floor(Math.random() * (end - least))
}

/** One flight of the frog: it falls, leaps at each tap, and must pass the gates that come towards it. */
export class Flight {
  y = START_Y
  speed = 0
  score = 0
  isOver = false
  /** The oldest first. */
  readonly gates: Gate[] = []
  #level: Row<"Flappy_bird">
  #gap = 0
  #since = 0

  constructor(private readonly levels: readonly Row<"Flappy_bird">[]) {
    this.#level = levels[0]!
    this.#choose()
    this.#enter(draw(this.#level.lower_half_length))
  }

  /** How fast the scene goes by. */
  get pace(): number {
    return this.#level.scene_speed
  }

  /** Degrees, the nose upwards. */
  get tilt(): number {
    return (this.speed / (this.speed > 0 ? FASTEST : -SLOWEST)) * STEEPEST
  }

  leap(): void {
    if (!this.isOver) this.speed = ConfigGlobal.space_frog_click_speed
  }

  /** Gates passed in this moment. */
  step(dt: number): number {
    if (this.isOver) return 0
    const way = dt * this.pace
    for (const gate of this.gates) gate.x -= way
    this.#since += way
    if (this.#since > this.#gap) {
      this.#since -= this.#gap
      this.#choose()
      this.#enter(this.gates.at(-1)?.low ?? 0)
    }
    this.speed = Math.max(this.speed - dt * ConfigGlobal.space_frog_g, SLOWEST)
    this.y += this.speed * UNITS * dt
    let passed = 0
    for (const gate of this.gates) {
      if (gate.isPassed || gate.x >= START_X - PASSED_BEHIND) continue
      gate.isPassed = true
      passed++
      this.score += ConfigGlobal.space_frog_get_score
      this.#choose()
    }
    while (this.gates[0] && this.gates[0].x < ENTRY - GONE) this.gates.shift()
    this.isOver = this.y < RADIUS || this.y > HIGH - RADIUS || this.gates.some(gate => this.#hits(gate))
    return passed
  }

  /** The score decides how hard it is. */
  #choose(): void {
    this.#level = this.levels.findLast(({ score }) => score <= this.score) ?? this.levels[0]!
    this.#gap = draw(this.#level.barrier_interval)
  }

  #enter(before: number): void {
    const { lower_half_length, length_offset, safe_length } = this.#level
    const [least = 0, most = 0] = lower_half_length
    const low = Math.max(least, Math.min(most, before + draw(length_offset)))
    this.gates.push({ x: ENTRY, low, opening: draw(safe_length), isPassed: false })
  }

  #hits({ x, low, opening }: Gate): boolean {
    const across = Math.max(0, Math.abs(START_X - x) - GATE_WIDE / 2)
    // How far it is from the lower piece's and the upper piece's end.
    const up = Math.max(0, Math.min(this.y - low, low + opening - this.y))
    return Math.hypot(across, up) < RADIUS
  }
}
