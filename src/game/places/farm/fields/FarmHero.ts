import type { Node } from "../../../../engine/Node"
import type { Tween } from "../../../../ui/tween/Tween"
import type { BaseView } from "../../../../ui/view/BaseView"
import { ownHero } from "../../../shared/loadouts/heroModel"

type Place = Readonly<{ x: number; y: number }>

/** The hero's position when the screen opens. */
const GATE: Place = { x: 0, y: -462 }
/** Units per second at scale 1. */
const PACE = 260
/** Horizontal distance between the middle of the path and the place where the hero works. */
const EDGE = 26

/** The player's hero on the path between the fields. It runs to each field that is tapped. */
export class FarmHero {
  #model = 0
  #here = GATE
  #walk: Tween | undefined

  constructor(
    readonly view: BaseView,
    readonly ground: Node,
  ) {}

  /** Runs each time the screen opens. */
  arrive(): void {
    this.#model = this.view.addUnitModel(ownHero(this.ground))
    this.#stand(GATE)
  }

  goTo({ x, y }: Place): void {
    const [from, to] = [this.#here, { x: x < 0 ? -EDGE : EDGE, y: y - 40 }]
    const hero = this.view.getUnitModel(this.#model)
    const far = Math.hypot(to.x - from.x, to.y - from.y)
    if (!hero || far < 1) return
    hero.direction = to.x < from.x ? -1 : 1
    hero.aniName = "run"
    this.#walk?.stop()
    this.#walk = this.view
      .addTween(0, 1, far / (PACE * sizeAt(to)), (_, way) =>
        this.#stand({ x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way }),
      )
      .call(() => {
        hero.direction = x < 0 ? -1 : 1
        hero.aniName = "idle"
      })
      .start()
  }

  #stand(at: Place): void {
    this.#here = at
    const hero = this.view.getUnitModel(this.#model)
    if (!hero) return
    hero.position = at
    hero.scale = sizeAt(at)
  }
}

/** Returns the scale of the hero at a position. Distant positions are higher on the screen. */
function sizeAt({ y }: Place): number {
  return 1.2 - (y + 460) / 1200
}
