import type { MonopolyEvent } from "../../../../build/generated/messages"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { PARTS, restingAngle } from "./wheel"

const SPIN_SECONDS = 5

/** A wheel of twelve prizes. The realm has chosen already; however early it is closed, the prize shows once. */
export class MonopolyRouletteView extends BaseView {
  declare openArgs: [event: MonopolyEvent, index: number]
  override poolTime = 3000
  #slots: ItemGrid[] = []
  #isRolling = false

  override onInit(): void {
    this.#slots = Array.from({ length: PARTS }, (_, i) => new ItemGrid(this, this.need(`turntable/part${i}/itemnode`)))
  }

  override onAfterOpen(): void {
    const [, index] = this.openArgs
    for (const [i, slot] of this.#slots.entries()) {
      const [gtid = 0, count = 0] = this.#prizes[i]?.[0] ?? []
      if (gtid) slot.SetItemId(gtid, count)
      this.#light(i, false)
    }
    this.#isRolling = true
    const wheel = this.need("turntable")
    const end = restingAngle(index, Math.random())
    audioMgr.playSound("zhuanpan")
    this.addTween(0, end, SPIN_SECONDS, (_, angle) => {
      wheel.angle = angle
    })
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => {
        this.#light(index - 1, true)
        this.#showPrize()
      })
      .start()
  }

  override onBeforeClose(): void {
    this.#showPrize()
  }

  /** Each a list of goods, of which the first counts. */
  get #prizes(): readonly (readonly (readonly [number, number])[])[] {
    const [, prizes] = configMonopoly_random.getDataByKey(this.openArgs[0].id)?.type ?? []
    return Array.isArray(prizes) ? prizes : []
  }

  #showPrize(): void {
    if (!this.#isRolling) return
    this.#isRolling = false
    const [gtid, num] = this.#prizes[this.openArgs[1] - 1]?.[0] ?? []
    if (gtid && num) uiMgr.openView("GoodsGetView", [{ gtid, num, type: 0 }])
  }

  #light(part: number, on: boolean): void {
    need(this.need(`turntable/part${part}`), "select").active = on
  }
}
