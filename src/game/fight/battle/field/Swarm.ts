import type { Node } from "../../../../engine/Node"

/** A pool of short-lived objects of one kind. */
export class Swarm<T extends { readonly node: Node }> {
  readonly #active: T[] = []
  readonly #unused: T[] = []

  constructor(
    /** Maximum of visible objects at once. */
    private readonly max: number,
    private readonly make: () => T,
  ) {}

  /** Returns an object, or undefined if the maximum is reached. */
  wake(): T | undefined {
    if (this.#active.length >= this.max) return undefined
    const one = this.#unused.pop() ?? this.make()
    one.node.active = true
    this.#active.push(one)
    return one
  }

  /** Updates all visible objects. Those for which `isOver` returns true are hidden. */
  onUpdate(isOver: (one: T) => boolean): void {
    const active = this.#active
    let kept = 0
    for (let i = 0; i < active.length; i++) {
      const one = active[i]!
      if (isOver(one)) this.#rest(one)
      else active[kept++] = one
    }
    active.length = kept
  }

  clear(): void {
    this.onUpdate(() => true)
  }

  #rest(one: T): void {
    one.node.active = false
    this.#unused.push(one)
  }
}
