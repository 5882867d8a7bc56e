import { runSteps } from "../../../base/steps"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { MathUtil } from "../../../core/util/MathUtil"

/** The size of the field. Positions in it are relative to its lower left corner. */
export const [WIDE, HIGH] = [700, 900]
export const [START_X, START_Y] = ConfigGlobal.space_frog_origin_location
const [SLOWEST, FASTEST] = ConfigGlobal.space_frog_speed_limit
const [, STEEPEST] = ConfigGlobal.space_frog_incline_limit
/** Pixels per second for a vertical speed of 1. */
const UNITS = 30
/** The frog's radius. */
const RADIUS = 26
export const GATE_WIDE = 87
/** Where gates appear, beyond the right edge. */
const ENTRY = WIDE + GATE_WIDE / 2
/** A gate is passed when it is this far behind the frog. */
const PASSED_BEHIND = 120
/** A gate is removed after this distance. */
const GATE_DISTANCE = 800

export interface Gate {
  x: number
  /** Height of the lower piece. */
  readonly low: number
  /** Height of the opening above it. */
  readonly opening: number
  isPassed: boolean
}

/** Returns a random integer from `least` up to, but not including, `end`. */
function draw([least = 0, end = 0]: readonly number[]): number {
  return MathUtil.getRandomInt(least, end)
}

/** The simulation of one flight. The frog falls, leaps at each tap, and must pass the gates that scroll towards it. */
export class Flight {
  y = START_Y
  /** Vertical speed, upwards. */
  speed = 0
  score = 0
  isOver = false
  /** Sorted from the oldest to the newest. */
  readonly gates: Gate[] = []
  #level: Row<"Flappy_bird">
  /** Distance between the newest gate and the next one. */
  #gap = 0
  /** Distance since the newest gate appeared. */
  #since = 0

  constructor(private readonly levels: readonly Row<"Flappy_bird">[]) {
    this.#level = levels[0]!
    this.#selectLevel()
    this.#addGate(draw(this.#level.lower_half_length))
  }

  /** Scrolling speed in pixels per second. */
  get sceneSpeed(): number {
    return this.#level.scene_speed
  }

  /** The frog's rotation in degrees. Positive values raise its nose. */
  get tilt(): number {
    return (this.speed / (this.speed > 0 ? FASTEST : -SLOWEST)) * STEEPEST
  }

  leap(): void {
    if (!this.isOver) this.speed = ConfigGlobal.space_frog_click_speed
  }

  /** Advances the flight by `dt` seconds. Returns the number of gates that were passed. */
  update(dt: number): number {
    let passed = 0
    runSteps(dt, step => {
      passed += this.#advance(step)
    })
    return passed
  }

  #advance(dt: number): number {
    if (this.isOver) return 0
    const distance = dt * this.sceneSpeed
    for (const gate of this.gates) gate.x -= distance
    this.#since += distance
    if (this.#since > this.#gap) {
      this.#since -= this.#gap
      this.#selectLevel()
      this.#addGate(this.gates.at(-1)?.low ?? 0)
    }
    this.speed = Math.max(this.speed - dt * ConfigGlobal.space_frog_g, SLOWEST)
    this.y += this.speed * UNITS * dt
    let passed = 0
    for (const gate of this.gates) {
      if (gate.isPassed || gate.x >= START_X - PASSED_BEHIND) continue
      gate.isPassed = true
      passed++
      this.score += ConfigGlobal.space_frog_get_score
      this.#selectLevel()
    }
    while (this.gates[0] && this.gates[0].x < ENTRY - GATE_DISTANCE) this.gates.shift()
    this.isOver = this.y < RADIUS || this.y > HIGH - RADIUS || this.gates.some(gate => this.#hits(gate))
    return passed
  }

  /** Selects the difficulty for the current score, and draws the distance to the next gate. */
  #selectLevel(): void {
    this.#level = this.levels.findLast(({ score }) => score <= this.score) ?? this.levels[0]!
    this.#gap = draw(this.#level.barrier_interval)
  }

  /** Adds a gate. `before`: height of the previous gate's lower piece. */
  #addGate(before: number): void {
    const { lower_half_length, length_offset, safe_length } = this.#level
    const [least = 0, most = 0] = lower_half_length
    const low = Math.max(least, Math.min(most, before + draw(length_offset)))
    this.gates.push({ x: ENTRY, low, opening: draw(safe_length), isPassed: false })
  }

  #hits({ x, low, opening }: Gate): boolean {
    const dx = Math.max(0, Math.abs(START_X - x) - GATE_WIDE / 2)
    // The vertical distance to the nearer piece.
    const dy = Math.max(0, Math.min(this.y - low, low + opening - this.y))
    return Math.hypot(dx, dy) < RADIUS
  }
}
