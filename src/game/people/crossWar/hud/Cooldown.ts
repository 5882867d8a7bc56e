import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"

/** Seconds until a button can be used again, shown by a cover that empties. */
export class Cooldown {
  #left = 0

  constructor(
    private readonly cover: Node,
    /** In seconds. */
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

  begin(): void {
    this.left = this.total()
  }

  onUpdate(dt: number): void {
    if (!this.isOver) this.left -= dt
  }

  #show(): void {
    this.cover.active = !this.isOver
    if (!this.isOver) this.cover.get(Sprite)!.fillRange = Math.min(this.left / (this.total() || 1), 1)
  }
}
