import { LANES } from "../../../../battle/chapter/lanes"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"

const WIDTH = 676
/** Between two lanes, and how far above the feet of its fighters the middle of a lane lies. */
const [GAP, RISE] = [12, 14]
/** How much a lane shows: seen, free for what is dragged, and chosen. */
const [SEEN, FREE, CHOSEN] = [0.26, 0.45, 0.6]

/** The lanes of a fight as papers on the ground, for players who send fighters into them. */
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

  /** `middle` of the picture, and where each lane is seen. */
  show(middle: number, seenOn: (lane: number) => number): void {
    const height = Math.abs(seenOn(LANES[1]!) - seenOn(LANES[0]!)) - GAP
    for (const [i, node] of this.#lanes.entries()) {
      node.active = true
      node.setSize(WIDTH, height)
      node.setPosition(middle, seenOn(LANES[i]!) + RISE)
    }
    this.offer(false)
  }

  /** Something is being dragged that may go into any of them; `chosen` counts from 1. */
  offer(isFree: boolean, chosen = 0): void {
    for (const [i, node] of this.#lanes.entries()) {
      const isChosen = chosen === i + 1
      node.get(Sprite)!.picture = `kit/plain-24/${isChosen ? "gold" : "white"}`
      node.opacity = isChosen ? CHOSEN : isFree ? FREE : SEEN
    }
  }

  clear(): void {
    for (const node of this.#lanes) node.active = false
  }
}
