import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { Swarm } from "./Swarm"

const SECONDS = 0.17
/** The share of `SECONDS` after which the star has its largest size. */
const TOP = 0.3
const SIZE = 46

interface Blow {
  readonly node: Node
  readonly sprite: Sprite
  size: number
  time: number
}

/** Draws a star for a moment where a hit lands. */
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
      const part = time / SECONDS
      blow.time += dt
      node.setScale(size * (part < TOP ? 0.5 + part / TOP / 2 : 1 - ((part - TOP) / (1 - TOP)) ** 2))
      return part >= 1
    })
  }

  clear(): void {
    this.#blows.clear()
  }
}
