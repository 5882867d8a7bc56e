import { LANES } from "../../../../battle/chapter/lanes"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"

const WIDTH = 676
/** Gap between two lanes. */
const GAP = 12
/** Distance from the fighters' feet up to the middle of their lane. */
const RISE = 14
/** Opacity of a lane. */
const NORMAL = 0.26
/** Opacity of a lane while a card is dragged. */
const FREE = 0.45
/** Opacity of the lane below the dragged card. */
const CHOSEN = 0.6

/** Draws the lanes into which players can send fighters. */
export class Lanes {
  readonly #lanes: readonly Node[]

  constructor(parent: Node) {
    this.#lanes = LANES.map((_, i) => {
      const node = new Node(`lane${i + 1}`)
      node.add(Sprite)
      node.active = false
      parent.addChild(node)
      return node
    })
  }

  /** `middle`: horizontal middle of the lanes. `seenOn`: returns the drawn height of a lane. */
  show(middle: number, seenOn: (lane: number) => number): void {
    const height = Math.abs(seenOn(LANES[1]!) - seenOn(LANES[0]!)) - GAP
    for (const [i, node] of this.#lanes.entries()) {
      node.active = true
      node.setSize(WIDTH, height)
      node.setPosition(middle, seenOn(LANES[i]!) + RISE)
    }
    this.offer(false)
  }

  /** Highlights the lanes while a card is dragged (`isFree`). `chosen`: the lane below the card, from 1. */
  offer(isFree: boolean, chosen = 0): void {
    for (const [i, node] of this.#lanes.entries()) {
      const isChosen = chosen === i + 1
      node.get(Sprite)!.picture = `kit/plain-24/${isChosen ? "gold" : "white"}`
      node.opacity = isChosen ? CHOSEN : isFree ? FREE : NORMAL
    }
  }

  clear(): void {
    for (const node of this.#lanes) node.active = false
  }
}
