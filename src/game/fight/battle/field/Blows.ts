import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { Swarm } from "./Swarm"

/** How long a star is visible, in seconds. */
const DURATION = 0.17
/** The fraction of `DURATION` after which a star has its largest size. */
const PEAK = 0.3
const SIZE = 46

interface Blow {
  readonly node: Node
  readonly sprite: Sprite
  /** The scale at the peak. */
  size: number
  /** Seconds since the hit. */
  time: number
}

/** Briefly shows a star at the position of each hit. */
export class Blows {
  readonly #blows: Swarm<Blow>

  constructor(parent: Node) {
    this.#blows = new Swarm(14, () => {
      const node = new Node("blow")
      node.setSize(SIZE, SIZE)
      parent.addChild(node)
      return { node, sprite: node.add(Sprite), size: 1, time: 0 }
    })
  }

  show(x: number, y: number, isCrit: boolean): void {
    const blow = this.#blows.wake()
    if (!blow) return
    blow.time = 0
    blow.size = isCrit ? 1.7 : 0.9 + Math.random() * 0.3
    blow.sprite.picture = isCrit ? "field/crit" : "field/blow"
    blow.node.setPosition(x, y)
    blow.node.angle = Math.random() * 50
  }

  onUpdate(dt: number): void {
    this.#blows.onUpdate(blow => {
      const { node, size, time } = blow
      const progress = time / DURATION
      blow.time += dt
      node.setScale(size * (progress < PEAK ? 0.5 + progress / PEAK / 2 : 1 - ((progress - PEAK) / (1 - PEAK)) ** 2))
      return progress >= 1
    })
  }

  clear(): void {
    this.#blows.clear()
  }
}
