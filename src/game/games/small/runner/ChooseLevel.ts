import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { LINE } from "./RunningGameDefine"

/** Back in its place, far above the track. */
const GONE = -1800
const NEAR = 10

/** One half of a gate. */
class LevelChoice {
  choiceNum = 0

  constructor(readonly node: Node) {}

  show(number: number): void {
    this.choiceNum = number
    this.node.active = true
    need(this.node, "num/imgSign/plus").active = number >= 0
    need(this.node, "num/imgSign/minus").active = number < 0
    for (const digit of need(this.node, "num/imgNum").children) digit.active = digit.name === `${Math.abs(number)}`
  }
}

/** A gate with a number at each side: whoever runs through takes the one on that side. */
export class ChooseLevel {
  readonly leftChoice: LevelChoice
  readonly rightChoice: LevelChoice
  #isMoving = false
  /** Where it was when the player's line was looked at last. */
  #before = 0

  constructor(readonly node: Node) {
    this.leftChoice = new LevelChoice(need(node, "leftChoice"))
    this.rightChoice = new LevelChoice(need(node, "rightChoice"))
  }

  start([left, right]: readonly [number, number]): void {
    this.#isMoving = true
    this.leftChoice.show(left)
    this.rightChoice.show(right)
  }

  scroll(by: number): void {
    if (!this.#isMoving) return
    this.node.y -= by
    if (this.node.y > GONE) return
    this.node.setPosition(0, 0)
    this.#isMoving = false
  }

  /** Whether it has reached the player's line since this was asked last. */
  crosses(): boolean {
    const now = this.node.parent!.y + this.node.y - LINE
    const before = this.#before
    this.#before = now
    return Math.abs(now) < NEAR || (before > 0 && now < 0)
  }
}
