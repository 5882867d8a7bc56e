import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import { PLAYER_Y } from "./RunningGameDefine"

/** A gate that has scrolled below this y position returns to its start. */
const END_Y = -1800
/** Distance from the player at which a gate counts. */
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

/** A gate with a number on each half. The squad's strength changes by the number of the half that the player takes. */
export class ChooseLevel {
  readonly leftChoice: LevelChoice
  readonly rightChoice: LevelChoice
  #isMoving = false
  /** Distance to the player at the last call of `crosses`. */
  #lastDistance = 0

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
    if (this.node.y >= END_Y) return
    this.node.setPosition(0, 0)
    this.#isMoving = false
  }

  /** Whether the gate has reached the player since the last call. */
  crosses(): boolean {
    const now = this.node.parent!.y + this.node.y - PLAYER_Y
    const before = this.#lastDistance
    this.#lastDistance = now
    return Math.abs(now) < NEAR || (before > 0 && now < 0)
  }
}
