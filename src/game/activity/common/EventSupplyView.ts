import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import type { Pairs } from "../../../config/pairs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showRules } from "../../shared/message/showRules"
import { ItemSlots } from "../../shared/widgets/ItemSlots"

export interface EventSupply {
  contents(): Pairs
  /** When the next supply can be claimed, in server seconds. Below 0, taps on the button do nothing. */
  readyAt(): number
  claim(): void
  /** The path of its red dot. */
  red: string
  /** Events after which the screen is updated. */
  updates: readonly Event[]
  /** Requests the state from the server at each opening. */
  request?(): void
  /** The text that the help button shows. */
  help?: Texts
}

/** Goods that can be claimed again every few hours. Its prefab is a `SupplyWindow`. */
export abstract class EventSupplyView extends BaseView {
  abstract readonly rules: EventSupply
  #goods!: ItemSlots

  override onInit(): void {
    const { help, readyAt, claim } = this.rules
    this.#goods = new ItemSlots(this, this.need("rewards"))
    if (help) this.onClick("btnHelp", () => showRules(help))
    this.onClick("btnReward", () => readyAt() >= 0 && readyAt() <= TimeUtil.serverTime && claim())
  }

  override registerUpdateHandler(): void {
    const { updates, red } = this.rules
    for (const event of updates) this.addEvent(event, this.show)
    this.addRedPoint(red, this.need("btnReward"), { x: 90, y: 25 })
  }

  override onAfterOpen(): void {
    this.every(1, () => this.showTime())
    this.show()
    this.rules.request?.()
  }

  show(): void {
    this.#goods.show(this.rules.contents())
    this.showTime()
  }

  showTime(): void {
    const left = this.rules.readyAt() - TimeUtil.serverTime
    this.need("btnReward", Button).grey = left > 0
    this.need("txtTime", Label).text = left > 0 ? textWith(Texts.ReadyIn, TimeUtil.formatTimeStringForSecond(left)) : ""
  }
}
