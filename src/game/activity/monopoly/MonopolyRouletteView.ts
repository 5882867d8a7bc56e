import type { MonopolyEvent } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { finalAngle, SEGMENTS } from "./wheel"

const SPIN_SECONDS = 5
/** Position of the counts, below the pictures of the prizes. */
const COUNT_Y = -50

/** A wheel with twelve prizes. The server has already given the prize, which is shown after the spin or on closing. */
export class MonopolyRouletteView extends BaseView {
  declare openArgs: [event: MonopolyEvent, index: number]
  override poolTime = 3000
  #slots: ItemGrid[] = []
  #isSpinning = false

  override onInit(): void {
    this.#slots = Array.from(
      { length: SEGMENTS },
      (_, i) => new ItemGrid(this, this.need(`turntable/part${i}/itemnode`)),
    )
  }

  override onAfterOpen(): void {
    const [, index] = this.openArgs
    for (const [i, slot] of this.#slots.entries()) {
      const [gtid = 0, count = 0] = this.#prizes[i]?.[0] ?? []
      if (gtid) slot.SetItemId(gtid, count)
      // The prizes lie on the wheel without slots, whose lower edges would point in all directions.
      need(slot.node, "imgFrame").opacity = 0
      const label = need(slot.node, "num", Label)
      label.horizontalAlign = "center"
      label.node.y = COUNT_Y
      this.#highlight(i, false)
    }
    this.#isSpinning = true
    const wheel = this.need("turntable")
    const end = finalAngle(index, Math.random())
    audioMgr.playSound("zhuanpan")
    this.addTween(0, end, SPIN_SECONDS, (_, angle) => {
      wheel.angle = angle
    })
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => {
        this.#highlight(index - 1, true)
        this.#showPrize()
      })
      .start()
  }

  override onBeforeClose(): void {
    this.#showPrize()
  }

  /** The prizes. Each is a list of goods, of which only the first entry is used. */
  get #prizes(): readonly (readonly (readonly [number, number])[])[] {
    const [, prizes] = configMonopoly_random.getDataByKey(this.openArgs[0].id)?.type ?? []
    return Array.isArray(prizes) ? prizes : []
  }

  #showPrize(): void {
    if (!this.#isSpinning) return
    this.#isSpinning = false
    const [gtid, num] = this.#prizes[this.openArgs[1] - 1]?.[0] ?? []
    if (gtid && num) uiMgr.openView("GoodsGetView", [{ gtid, num, type: 0 }])
  }

  #highlight(segment: number, on: boolean): void {
    need(this.need(`turntable/part${segment}`), "select").active = on
  }
}
