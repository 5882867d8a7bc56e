import { Box, Circle, type Body as LibraryBody, Vec2, World } from "planck"
import type { Point } from "../../base/V2"
import { Component } from "../Component"
import type { Node } from "../Node"

/** The library reckons in metres; so many pixels are one. */
const METRE = 30
const STEP = 1 / 60
/** A long frame is caught up with at most this much. */
const MOST_BEHIND = 0.25
const WALL = 2

export interface Round {
  /** In pixels. */
  radius: number
  isMoving?: boolean
  /** Others pass through it, and are told. */
  isGhost?: boolean
  /** How much of the speed a bounce leaves. */
  bounce?: number
  /** How fast it slows down by itself: with 1 a third of the speed is left after a second. */
  drag?: number
}

/** Something round in a field. Its node goes where it is. */
export class Ball {
  constructor(
    readonly node: Node,
    private readonly body: LibraryBody,
  ) {}

  /** Metres a second. */
  get velocity(): Point {
    const { x, y } = this.body.getLinearVelocity()
    return { x, y }
  }

  set velocity({ x, y }: Point) {
    this.body.setLinearVelocity(new Vec2(x, y))
  }

  /** Pushes it for the next step. Its mass is 1. */
  push(x: number, y: number): void {
    this.body.applyForceToCenter(new Vec2(x, y), true)
  }

  follow(): void {
    const { x, y } = this.body.getPosition()
    this.node.setPosition(x * METRE, y * METRE)
  }

  remove(): void {
    this.body.getWorld()?.destroyBody(this.body)
  }
}

/**
 * Lets round things fly about in a walled field, seen from above: nothing falls. Only screens that import it download the
 * library that reckons it, so it is no component for prefabs.
 */
export class Physics extends Component {
  /** Two begin to touch. Told after the step, when either may be removed. */
  onMeet: ((a: Ball, b: Ball) => void) | null = null
  readonly #world = new World({ gravity: new Vec2(0, 0) })
  readonly #moving = new Set<Ball>()
  readonly #met: [Ball, Ball][] = []
  #behind = 0

  constructor() {
    super()
    this.#world.on("begin-contact", contact => {
      const [a, b] = [contact.getFixtureA(), contact.getFixtureB()].map(fixture => fixture.getBody().getUserData())
      if (a instanceof Ball && b instanceof Ball) this.#met.push([a, b])
    })
  }

  /** Closes a field of this size round the node's middle. */
  addWalls(width: number, height: number): void {
    const [wide, high] = [width / 2 / METRE, height / 2 / METRE]
    const body = this.#world.createBody()
    for (const side of [-1, 1]) {
      const upright = new Box(WALL, high + 2 * WALL, new Vec2(side * (wide + WALL), 0))
      const level = new Box(wide + 2 * WALL, WALL, new Vec2(0, side * (high + WALL)))
      for (const shape of [upright, level]) body.createFixture({ shape, friction: 0 })
    }
  }

  /** From where its node stands. */
  add(node: Node, { radius, isMoving = false, isGhost = false, bounce = 0, drag = 0 }: Round): Ball {
    const body = this.#world.createBody({
      type: isMoving ? "dynamic" : "static",
      position: new Vec2(node.x / METRE, node.y / METRE),
      linearDamping: drag,
      bullet: isMoving,
    })
    const ball = new Ball(node, body)
    body.setUserData(ball)
    const size = radius / METRE
    const density = 1 / (Math.PI * size * size)
    body.createFixture({ shape: new Circle(size), density, friction: 0, restitution: bounce, isSensor: isGhost })
    if (isMoving) this.#moving.add(ball)
    return ball
  }

  remove(ball: Ball): void {
    this.#moving.delete(ball)
    ball.remove()
  }

  override update(dt: number): void {
    if (!this.#moving.size) return
    this.#behind = Math.min(this.#behind + dt, MOST_BEHIND)
    for (; this.#behind >= STEP; this.#behind -= STEP) {
      this.#world.step(STEP)
      for (const [a, b] of this.#met.splice(0)) this.onMeet?.(a, b)
    }
    for (const ball of this.#moving) ball.follow()
  }
}
