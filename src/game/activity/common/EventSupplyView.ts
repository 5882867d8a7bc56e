import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { showRules } from "../../shared/message/showRules"
import { ItemSlots } from "../../shared/widgets/ItemSlots"

export interface EventSupply {
  contents(): readonly (readonly number[])[]
  /** When the next one can be claimed, in server seconds; below 0 while nobody has told. */
  readyAt(): number
  claim(): void
  /** The path of its dot. */
  red: string
  /** What may change it. */
  updates: readonly Event[]
  /** Asks the server for it at each opening. */
  request?(): void
  /** The text that its help button shows. */
  help?: Texts
}

/** Goods that can be claimed again every few hours. Its prefab is a `SupplyWindow`. */
export abstract class EventSupplyView extends BaseView {
  abstract readonly rules: EventSupply
  #goods!: ItemSlots

  override onInit(): void {
    const { help, claim } = this.rules
    const places = this.need("rewards")
    this.#goods = new ItemSlots(this, places)
    if (help) this.onClick("btnHelp", () => showRules(help))
    this.onClick("btnReward", () => this.isReady && claim())
  }

  override registerUpdateHandler(): void {
    const { updates: told, red } = this.rules
    for (const event of told) this.addEvent(event, () => this.show())
    this.addRedPoint(red, this.need("btnReward"), { x: 90, y: 25 })
  }

  override onAfterOpen(): void {
    this.addTimer(1, -1, () => this.showTime())
    this.show()
    this.rules.request?.()
  }

  get isReady(): boolean {
    const readyAt = this.rules.readyAt()
    return readyAt >= 0 && readyAt <= TimeUtil.serverTime
  }

  show(): void {
    this.#goods.show(this.rules.contents())
    this.showTime()
  }

  showTime(): void {
    const left = this.rules.readyAt() - TimeUtil.serverTime
    this.need("btnReward", Button).grey = !this.isReady
    this.need("txtTime", Label).text =
      left > 0 ? format(GetLanguage(Texts.ReadyIn), TimeUtil.formatTimeStringForSecond(left)) : ""
  }
}
