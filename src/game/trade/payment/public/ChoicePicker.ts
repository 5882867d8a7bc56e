import type { Event } from "../../../../base/event"
import { Label } from "../../../../engine/components/Label"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { type Choices, PayEventDefine } from "../PayDefine"

type Goods = readonly [gtid: number, count: number]

/** The largest number of slots that the player fills. */
const SLOTS = 2
/** Seconds after which a touch opens the item tips. */
const HOLD_SECONDS = 0.5

class Option extends ListItem<Goods, ChoicePicker> {
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("item"))
    onTapOrHold(
      this.view,
      this.node,
      () => this.data[0],
      () => this.view.pick(this.data[0]),
    )
  }

  override onRender([gtid, count]: Goods): void {
    this.#item.SetItemId(gtid, count)
    this.need("chosen").active = this.view.picked === gtid
  }
}

/**
 * The player chooses the contents of a bundle's slots. The view closes when the server has saved the choices. The
 * prefab is a `ChoiceWindow`.
 */
export abstract class ChoicePicker extends BaseView {
  /**
   * Whether the list marks the goods that the selected slot already contains. If so, a long touch on a slot opens the
   * tips of its goods, and saved goods that are no longer offered are removed. Otherwise they are kept, with the count 0.
   */
  protected readonly marksContents: boolean = false
  /** The picked goods in the list; 0 for none. */
  picked = 0
  #items: ItemGrid[] = []
  #options!: UIList<Option>
  /** The index of the selected slot. */
  #slot = 0
  /** The chosen goods of each slot; 0 for none. */
  #choices: number[] = []

  abstract get bundle(): number
  /** The number of the slot that is selected first, from 1. */
  abstract get firstSlot(): number

  override onInit(): void {
    for (let i = 0; i < SLOTS; i++) {
      const node = this.need(`places/place${i}`)
      this.#items.push(new ItemGrid(this, this.need(`places/place${i}/item`)))
      const select = () => this.#select(i)
      if (this.marksContents) onTapOrHold(this, node, () => this.#choices[i] ?? 0, select)
      else this.onClick(node, select)
    }
    this.#options = this.addList("options", Option)
    this.#options.lackCenter = true
    this.closesOn("btnCancel")
    this.onClick("btnSave", () => this.save(this.#chosen))
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, () => this.close())
  }

  override onAfterOpen(): void {
    if (!this.#slots.length) {
      this.close()
      return
    }
    this.need("imgTitle/txtTitle", Label).text = configPay_mall.getDataByKey(this.bundle)?.name ?? ""
    const saved = ISN("PayDataCache").GetCustomInfoList(this.bundle) ?? []
    this.#choices = this.#slots.map(([slot, goods]) => {
      const chosen = saved.find(({ k }) => k === slot)?.v ?? 0
      return this.marksContents && !goods.some(([gtid]) => gtid === chosen) ? 0 : chosen
    })
    this.#select(Math.min(this.firstSlot, this.#slots.length) - 1)
  }

  pick(gtid: number): void {
    this.picked = this.#choices[this.#slot] = gtid
    this.#show()
  }

  /** Sends the chosen goods to the server. `choices` is empty if the player hasn't chosen any. */
  protected save(choices: Choices): void {
    ISN("PayControl").send_19_9({ id: this.bundle, list: [...choices] })
  }

  get #slots() {
    return configCustom_mall.getDataByKey(this.bundle)?.custom_reward ?? []
  }

  #select(slot: number): void {
    this.#slot = Math.max(slot, 0)
    this.picked = this.marksContents ? (this.#choices[this.#slot] ?? 0) : 0
    this.#options.datas = this.#slots[this.#slot]?.[1] ?? []
    this.#show()
  }

  #show(): void {
    for (const [i, item] of this.#items.entries()) {
      const chosen = this.#choices[i] ?? 0
      const [, count = 0] = this.#slots[i]?.[1].find(([gtid]) => gtid === chosen) ?? []
      this.need(`places/place${i}`).active = i < this.#slots.length
      this.need(`places/place${i}/chosen`).active = i === this.#slot
      this.need(`places/place${i}/empty`).active = !chosen
      if (chosen) item.SetItemId(chosen, count)
    }
    this.#options.updateAll()
  }

  /** The choices of the filled slots. */
  get #chosen(): Choices {
    return this.#slots.flatMap(([slot], i) => (this.#choices[i] ? { k: slot, v: this.#choices[i] } : []))
  }
}

/** Calls `onTap` after a short touch. A longer touch only opens the tips of `goods()`, unless that is 0. */
function onTapOrHold(view: BaseView, node: Node, goods: () => number, onTap: () => void): void {
  let timer = 0
  let isHeld = false
  const on = (event: Event, handler: () => void) => view.addComponentCallbackListener(node, event, handler)
  on(NodeEvent.TouchStart, () => {
    isHeld = false
    timer = view.after(HOLD_SECONDS, () => {
      isHeld = true
      if (goods()) ISN("BagModel").OpenItemTips(goods(), node)
    })
  })
  on(NodeEvent.TouchCancel, () => view.removeTimer(timer))
  on(NodeEvent.TouchEnd, () => {
    view.removeTimer(timer)
    if (!isHeld) onTap()
  })
}
