import type { Node } from "../../../../engine/Node"

/** Things of one kind that show for a moment, and rest until the next one is wanted. */
export class Swarm<T extends { readonly node: Node }> {
  readonly #awake: T[] = []
  readonly #resting: T[] = []

  constructor(
    /** More at once nobody would tell apart. */
    private readonly most: number,
    private readonly make: () => T,
  ) {}

  /** Nothing when there are enough. */
  wake(): T | undefined {
    if (this.#awake.length >= this.most) return undefined
    const one = this.#resting.pop() ?? this.make()
    one.node.active = true
    this.#awake.push(one)
    return one
  }

  /** Moves each of them on, until one says that it is over. */
  onUpdate(isOver: (one: T) => boolean): void {
    const awake = this.#awake
    let kept = 0
    for (let i = 0; i < awake.length; i++) {
      const one = awake[i]!
      if (isOver(one)) this.#rest(one)
      else awake[kept++] = one
    }
    awake.length = kept
  }

  clear(): void {
    this.onUpdate(() => true)
  }

  #rest(one: T): void {
    one.node.active = false
    this.#resting.push(one)
  }
}
