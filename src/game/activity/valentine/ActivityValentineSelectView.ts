import type { TanabataPerson } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { askFirst, showSuitor } from "./suitors"
import { ActivityValentineEvent, ASKS_SEEN } from "./ValentineDefine"

const [ACCEPT, REFUSE] = [1, 2] as const

/** Who would like to be the player's partner. */
export class ActivityValentineSelectView extends BaseView {
  #list!: UIList<AskRow>
  #asks: readonly TanabataPerson[] = []

  override onInit(): void {
    this.#list = this.addUIList(this.need("people/scroll", ScrollView), AskRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityValentineEvent.OnActivityQixiAskList, ({ ask_list }) => this.#show(ask_list))
    this.addEvent(ActivityValentineEvent.OnActivityQixiAsk, answer =>
      this.#show(this.#asks.filter(({ role_id }) => role_id !== answer.role_id)),
    )
  }

  override onAfterOpen(): void {
    StorageUtil.set(ASKS_SEEN, Math.floor(TimeUtil.serverTime))
    this.#show([])
    // Nobody knows yet whether there are any.
    this.need("people/nodeEmpty").active = false
    ISN("ActivityValentineControl").send_24_27()
  }

  #show(asks: readonly TanabataPerson[]): void {
    this.#asks = asks
    this.#list.datas = [...asks]
    this.need("people/nodeEmpty").active = !asks.length
  }
}

class AskRow extends ListItem<TanabataPerson> {
  override onInit(): void {
    const answer = (type: 1 | 2) => ISN("ActivityValentineControl").send_24_28(this.data.role_id, type)
    this.onClick("btnAccept", () => askFirst(Texts.ShareGarden, () => answer(ACCEPT)))
    this.onClick("btnRefuse", () => answer(REFUSE))
  }

  override onRender(): void {
    showSuitor(this)
  }
}
