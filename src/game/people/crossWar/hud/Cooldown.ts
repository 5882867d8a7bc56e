import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"

/** The cooldown of a button. A radial cover over the button shows the remaining share. */
export class Cooldown {
  /** In seconds. */
  #left = 0

  constructor(
    private readonly cover: Node,
    /** Returns the length of the whole cooldown, in seconds. */
    private readonly total: () => number,
  ) {
    this.#show()
  }

  get left(): number {
    return this.#left
  }

  set left(value: number) {
    this.#left = value
    this.#show()
  }

  get isOver(): boolean {
    return this.left <= 0
  }

  start(): void {
    this.left = this.total()
  }

  onUpdate(dt: number): void {
    if (!this.isOver) this.left -= dt
  }

  #show(): void {
    this.cover.active = !this.isOver
    if (!this.isOver) this.cover.get(Sprite)!.fillRange = this.left / (this.total() || 1)
  }
}
