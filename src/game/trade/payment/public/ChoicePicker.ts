import { Texts } from "../../../../../build/generated/texts"
import type { Event } from "../../../../base/event"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { NodeEvent } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { PayEventDefine } from "../PayDefine"

type Goods = readonly [gtid: number, count: number]

const PLACES = 2
/** Seconds after which a finger that rests on something asks what it is. */
const HOLD_SECONDS = 0.5

class Option extends ListItem<Goods, ChoicePicker> {
  #item!: ItemGrid
  #timer = 0
  #isHeld = false

  override onInit(): void {
    const { node, view } = this
    this.#item = new ItemGrid(view, this.need("item"))
    const on = (event: Event, handler: () => void) => view.addComponentCallbackListener(node, event, handler)
    on(NodeEvent.TouchStart, () => {
      this.#isHeld = false
      this.#timer = view.addTimer(HOLD_SECONDS, 1, () => {
        this.#isHeld = true
        ISN("BagModel").OpenItemTips(this.data[0], node)
      })
    })
    on(NodeEvent.TouchCancel, () => view.removeTimer(this.#timer))
    on(NodeEvent.TouchEnd, () => {
      view.removeTimer(this.#timer)
      if (!this.#isHeld) view.pick(this.data[0])
    })
  }

  override onRender([gtid, count]: Goods): void {
    this.#item.SetItemId(gtid, count)
    this.need("chosen").active = this.view.picked === gtid
  }
}

/** Chooses what goes into the open places of a bundle. The server keeps it, and tells when it has. */
export abstract class ChoicePicker extends BaseView {
  #places: ItemGrid[] = []
  #options!: UIList<Option>
  #place = 0
  /** Goods by place; 0: nothing yet. */
  #picks: number[] = []

  abstract get bundle(): number
  /** Places count from 1. */
  abstract get firstPlace(): number

  override onInit(): void {
    this.#places = Array.from(
      { length: PLACES },
      (_, i) => new ItemGrid(this, this.need(`places/place${i}/item`), () => this.#turnTo(i)),
    )
    for (let i = 0; i < PLACES; i++) this.onClick(`places/place${i}/empty`, () => this.#turnTo(i))
    this.#options = this.addUIList(this.need("options", ScrollView), Option)
    this.closesOn("btnCancel")
    this.onClick("btnSave", () => this.#save())
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, () => this.close())
  }

  override onAfterOpen(): void {
    this.need("imgTitle/txtTitle", Label).text = configPay_mall.getDataByKey(this.bundle)?.name ?? ""
    const saved = ISN("PayDataCache").GetCustomInfoList(this.bundle) ?? []
    this.#picks = this.#slots.map(([slot, goods]) => {
      const chosen = saved.find(({ k }) => k === slot)?.v
      // What was chosen once may no longer be offered.
      return goods.some(([gtid]) => gtid === chosen) ? chosen! : 0
    })
    this.#turnTo(Math.min(this.firstPlace, this.#slots.length) - 1)
  }

  get picked(): number {
    return this.#picks[this.#place] ?? 0
  }

  pick(gtid: number): void {
    this.#picks[this.#place] = gtid
    this.#show()
  }

  get #slots() {
    return configCustom_mall.getDataByKey(this.bundle)?.custom_reward ?? []
  }

  #turnTo(place: number): void {
    this.#place = Math.max(place, 0)
    this.#options.datas = this.#slots[this.#place]?.[1] ?? []
    this.#show()
  }

  #show(): void {
    for (const [i, item] of this.#places.entries()) {
      const goods = this.#slots[i]?.[1].find(([gtid]) => gtid === this.#picks[i])
      this.need(`places/place${i}`).active = i < this.#slots.length
      this.need(`places/place${i}/chosen`).active = i === this.#place
      this.need(`places/place${i}/empty`).active = !goods
      if (goods) item.SetItemId(...goods)
    }
    this.#options.updateAll()
  }

  #save(): void {
    const list = this.#slots.flatMap(([slot], i) => (this.#picks[i] ? { k: slot, v: this.#picks[i] } : []))
    if (list.length) ISN("PayControl").send_19_9({ id: this.bundle, list })
    else tip(Texts.ChooseContents)
  }
}
