import { Box, Circle, type Body as LibraryBody, Vec2, World } from "planck"
import { runSteps } from "../../base/steps"
import type { Point } from "../../base/V2"
import { Component } from "../Component"
import type { Node } from "../Node"

/** Pixels per metre, the unit of the physics library. */
const METRE = 30
/** Duration of a push, in seconds. */
const PUSH = 1 / 60
const WALL = 2

export interface BallOptions {
  /** In pixels. */
  radius: number
  isMoving?: boolean
  /** Doesn't collide, but `onContact` is called. */
  isSensor?: boolean
  /** Share of the speed that is left after a collision. */
  bounce?: number
  /** Damping: with 1, a third of the speed is left after a second. */
  drag?: number
}

/** A round body. Its node follows it. */
export class Ball {
  constructor(
    readonly node: Node,
    private readonly body: LibraryBody,
  ) {}

  /** In metres per second. */
  get velocity(): Point {
    const { x, y } = this.body.getLinearVelocity()
    return { x, y }
  }

  set velocity({ x, y }: Point) {
    this.body.setLinearVelocity(new Vec2(x, y))
  }

  /** Applies a force for 1/60 s. The mass is 1. */
  push(x: number, y: number): void {
    this.body.applyLinearImpulse(new Vec2(x * PUSH, y * PUSH), this.body.getWorldCenter(), true)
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
 * Simulates round bodies in a walled field without gravity. It isn't registered as a component for prefabs, because
 * only screens that import it should download the physics library.
 */
export class Physics extends Component {
  /** Called when two bodies begin to touch, after the step, so that both can be removed. */
  onContact: ((a: Ball, b: Ball) => void) | null = null
  readonly #world = new World({ gravity: new Vec2(0, 0) })
  readonly #moving = new Set<Ball>()
  readonly #contacts: [Ball, Ball][] = []

  constructor() {
    super()
    this.#world.on("begin-contact", contact => {
      const [a, b] = [contact.getFixtureA(), contact.getFixtureB()].map(fixture => fixture.getBody().getUserData())
      if (a instanceof Ball && b instanceof Ball) this.#contacts.push([a, b])
    })
  }

  /** Adds walls around a field of this size, centred on the node. */
  addWalls(width: number, height: number): void {
    const [wide, high] = [width / 2 / METRE, height / 2 / METRE]
    const body = this.#world.createBody()
    for (const side of [-1, 1]) {
      const upright = new Box(WALL, high + 2 * WALL, new Vec2(side * (wide + WALL), 0))
      const level = new Box(wide + 2 * WALL, WALL, new Vec2(0, side * (high + WALL)))
      for (const shape of [upright, level]) body.createFixture({ shape, friction: 0 })
    }
  }

  /** Adds a body at the position of its node. */
  add(node: Node, { radius, isMoving = false, isSensor = false, bounce = 0, drag = 0 }: BallOptions): Ball {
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
    body.createFixture({ shape: new Circle(size), density, friction: 0, restitution: bounce, isSensor })
    if (isMoving) this.#moving.add(ball)
    return ball
  }

  remove(ball: Ball): void {
    this.#moving.delete(ball)
    ball.remove()
  }

  override update(dt: number): void {
    if (!this.#moving.size) return
    runSteps(dt, this.#advance)
    for (const ball of this.#moving) ball.follow()
  }

  readonly #advance = (dt: number): void => {
    this.#world.step(dt)
    for (const [a, b] of this.#contacts.splice(0)) this.onContact?.(a, b)
  }
}
