/*
 * Throws eight puffs from a landing point, four to each side, and moves them outward while they
 * grow and fade within half a second. The swarm is created for 24 puffs, enough for three bursts
 * at once.
 */
import { update } from "../../../../base/update"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { Swarm } from "./Swarm"

const SIZE = 34
const SECONDS = 0.5
const PUFFS = 8

interface Puff {
  readonly node: Node
  x: number
  y: number
  speed: number
  size: number
  time: number
}

/** Draws clouds of dust on both sides of a heavy unit that lands. */
export class Dust {
  readonly #puffs: Swarm<Puff>

  constructor(parent: Node) {
    this.#puffs = new Swarm(24, () => {
      const node = new Node("dust")
      node.setSize(SIZE, SIZE)
      node.add(Sprite).picture = "field/dust"
      parent.addChild(node)
      return { node, x: 0, y: 0, speed: 0, size: 1, time: 0 }
    })
  }

  blow(x: number, y: number): void {
    for (let i = 0; i < PUFFS; i++) {
      const puff = this.#puffs.wake()
      if (!puff) return
      const side = i % 2 ? 1 : -1
      update(puff, { x: x + side * 18, y: y + (i % 3) * 5, time: 0 })
      // A total distance, not a rate per second, because `way` ends at 1: puffs 0 and 1 go 90 to
      // 120, puffs 6 and 7 go 225 to 255.
      puff.speed = side * (90 + 45 * Math.floor(i / 2) + Math.random() * 30)
      puff.size = 0.7 + Math.random() * 0.6
    }
  }

  onUpdate(dt: number): void {
    this.#puffs.onUpdate(puff => {
      puff.time += dt
      const part = Math.min(puff.time / SECONDS, 1)
      // Fast at first, then slowing: after half the time a puff has covered 0.75 of its way.
      const way = 1 - (1 - part) ** 2
      puff.node.setPosition(puff.x + puff.speed * way, puff.y + 16 * way)
      const size = puff.size * (0.5 + 0.8 * way)
      puff.node.setScale(size * 1.2, size * 0.75)
      puff.node.opacity = 0.8 * (1 - part)
      return part === 1
    })
  }

  clear(): void {
    this.#puffs.clear()
  }
}
