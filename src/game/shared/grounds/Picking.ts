import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"

interface Box {
  /** Those who have opened it already. */
  role_list: readonly number[]
}

interface Rules<B extends Box> {
  /** The box at which the player's hero stands; null: it is gone for good. Nothing: the hero stands at none. */
  boxHere(): B | null | undefined
  /** Shows how much of it is open. */
  show(part: number): void
  /** It has taken long enough. */
  open(box: B): void
}

const TICK = 0.16
const [OPENED_BEFORE, LET_GO] = [200339, 200340]

/** Opens the box at which the player's hero stands. That takes some seconds, in which it must not walk away. */
export class Picking<B extends Box> {
  #timer = 0
  #untilLook = 1
  #seconds = 0

  constructor(
    readonly view: BaseView,
    readonly rules: Rules<B>,
  ) {}

  /** Looks once a second whether the hero stands at a box. */
  check(dt: number): void {
    if (this.#timer) return
    if (this.#untilLook > 0) {
      this.#untilLook -= dt
      return
    }
    this.#untilLook = 1
    if (this.rules.boxHere() !== undefined) this.#timer = this.view.addTimer(TICK, -1, () => this.#pick())
  }

  stop(): void {
    if (this.#timer) this.view.removeTimer(this.#timer)
    this.#timer = 0
    this.#seconds = 0
    this.rules.show(0)
  }

  #pick(): void {
    const box = this.rules.boxHere()
    const isOpened = box?.role_list.includes(ISN("RoleDataCache").GetRoleId())
    if (!box || isOpened) {
      this.stop()
      if (box === undefined) tip(LET_GO)
      if (isOpened) tip(OPENED_BEFORE)
      return
    }
    this.#seconds += TICK
    if (this.#seconds >= ConfigGlobal.treasure_hunt_pick_time) {
      this.stop()
      this.rules.open(box)
    } else this.rules.show(this.#seconds / ConfigGlobal.treasure_hunt_pick_time)
  }
}
