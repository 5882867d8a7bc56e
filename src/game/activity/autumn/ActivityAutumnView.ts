import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import { owned } from "../../shared/prices"
import { eventHub } from "../common/eventHub"
import { CardItemList } from "./AutumnDefine"
import { hare, lanterns, way } from "./nightLayout"
import { hub } from "./rows"

/** From a lantern's middle up to the string. */
const HANGS = 36
const [SWAY, DEGREE] = [3, Math.PI / 180]
const [DUCKS_EVERY, DUCKS_FOR, DUCKS_BY] = [7, 1.4, 130]
const [WALK_SECONDS, HOPS, HOP] = [16, 22, 12]

/** A night under the full moon: lanterns sway, one hare ducks behind its table, another comes along the way. */
export class ActivityAutumnView extends eventHub(hub) {
  #time = 0
  #lanterns: readonly Node[] = []
  #hare!: Node
  #guest!: Node

  override onInit(): void {
    super.onInit()
    this.#lanterns = lanterns.map((_, i) => this.need(`lantern${i}`))
    this.#hare = this.need("hare")
    this.#guest = this.need("guest")
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#time = 0
  }

  override show(): void {
    super.show()
    const collected = CardItemList.filter(card => owned(card) > 0).length
    this.need("btnCards/collected", ProgressBar).progress = collected / CardItemList.length
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y, size }] of lanterns.entries()) {
      const angle = SWAY * Math.sin(1.4 * this.#time + i)
      const lantern = this.#lanterns[i]!
      lantern.angle = angle
      lantern.setPosition(x + HANGS * size * Math.sin(angle * DEGREE), y - HANGS * size)
    }
    const ducked = Math.max((this.#time % DUCKS_EVERY) - DUCKS_EVERY + DUCKS_FOR, 0) / DUCKS_FOR
    this.#hare.setPosition(hare.x, hare.y - DUCKS_BY * Math.sin(Math.PI * ducked))
    this.#walk((this.#time % WALK_SECONDS) / WALK_SECONDS)
  }

  /** Hop by hop, larger as it comes near. */
  #walk(part: number): void {
    const at = part * (way.length - 1)
    const [from, to] = [way[Math.floor(at)]!, way[Math.ceil(at)]!]
    const between = (a: number, b: number) => a + (b - a) * (at % 1)
    const size = between(from.size, to.size)
    const hop = HOP * size * Math.abs(Math.sin(Math.PI * HOPS * part))
    this.#guest.setPosition(between(from.x, to.x), between(from.y, to.y) + hop)
    this.#guest.setScale(size)
    this.#guest.opacity = Math.min(1, 12 * part, 12 * (1 - part))
  }
}
