import type { Node } from "../../../engine/Node"
import { eventHub } from "../common/eventHub"
import { dragonflies } from "./frogLayout"
import { hub } from "./rows"

const [WIDE, HIGH] = [110, 46]

/** The pond of the frog king, over which dragonflies dart about. */
export class ActivityFrogView extends eventHub(hub) {
  #time = 0
  #dragonflies: readonly Node[] = []

  override onInit(): void {
    super.onInit()
    this.#dragonflies = dragonflies.map((_, i) => this.need(`dragonfly${i}`))
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y }] of dragonflies.entries()) {
      // They stand in the air, then are somewhere else at once.
      const beat = 0.5 * this.#time + 2.1 * i
      const way = beat + 0.9 * Math.sin(2 * beat)
      const dragonfly = this.#dragonflies[i]!
      dragonfly.setPosition(x + WIDE * Math.sin(way), y + HIGH * Math.sin(2 * way) + 3 * Math.sin(9 * this.#time))
      dragonfly.angle = -50 * Math.cos(way)
    }
  }
}
